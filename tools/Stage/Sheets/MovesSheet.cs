using Zelko.Content;

namespace Zelko.Tests;

/// <summary>A strip for each clip of a creature: "moves velociraptor1". A colon names the clips: "tyranno:roar,death".</summary>
sealed class MovesSheet : Sheet
{
    const int Frames = 8;

    public override void Draw(Studio studio)
    {
        foreach (string[] wish in studio.Arguments.Select(word => word.Split(':')))
        {
            var creature = Bestiary.All.First(each => each.Name.Contains(wish[0]));
            studio.Begin(204, 136);
            var model = studio.Put(creature.TemplatePath);
            var skin = model.GetBelow<SkinnedRenderer>()!;
            skin.FarDistance = float.PositiveInfinity;

            var size = skin.Mesh!.Bounds.Size * creature.Scale;
            float reach = MathF.Max(MathF.Max(size.X * 0.8f, size.Z), skin.Mesh.Bounds.Max.Y * creature.Scale * 1.9f);
            studio.Look(new Vector3(1.55f, 0.55f, 0.6f) * reach, new Vector3(0, 0.28f, 0.06f) * reach, fieldOfView: 26);

            var animation = model.GetBelow<Animation>()!;
            foreach (var state in animation.States.Where(state => wish.Length == 1 || wish[1].Split(',').Contains(state.Name)))
                ShootStrip(studio, animation, state);
        }

        studio.Save("moves", Frames);
    }

    static void ShootStrip(Studio studio, Animation animation, ClipState state)
    {
        for (int frame = 1; frame <= Frames; frame++)
        {
            float seconds = state.Length * frame / Frames;
            animation.Pose(state.Name, seconds);
            studio.Shoot(frame == 1 ? state.Name : $"{seconds:0.00}");
        }
    }
}
