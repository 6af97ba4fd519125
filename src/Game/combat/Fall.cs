namespace Zelko;

/// <summary>The fall of a body from rest to the floor below it; to height 0 where there is none.</summary>
public struct Fall
{
    readonly SceneNode body;
    readonly float gravity;
    float floor;
    float speed;

    public Fall(SceneNode body, float gravity = 20)
    {
        this.body = body;
        this.gravity = gravity;
        floor = Footing.FloorHeight(body.Position) ?? 0;
        IsFalling = floor < body.Position.Y;
    }

    public bool IsFalling { get; private set; }

    /// <summary>Lets the body fall on; true in the step in which it lands.</summary>
    public bool Step(float deltaTime)
    {
        if (!IsFalling)
            return false;

        // The body may glide or be flung while it falls, and the ground is not level.
        floor = Footing.FloorHeight(body.Position) ?? floor;
        var height = Math.Max(body.Position.Y - speed * deltaTime, floor);
        body.Position = body.Position with { Y = height };
        speed += gravity * deltaTime;
        IsFalling = height > floor;
        return !IsFalling;
    }
}
