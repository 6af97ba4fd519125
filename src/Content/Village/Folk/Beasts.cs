namespace Zelko.Content.VillageParts;

/// <summary>The game's creatures as scenery.</summary>
static class Beasts
{
    /// <summary>A creature at scale 1 that plays the first of two moves. Making no other clips spares most of its loading time.</summary>
    public static SceneNode Puppet(string name, string usualMove, string otherMove)
    {
        var creature = Bestiary.Named(name)!;
        var all = creature.Breed.Moves();
        var breed = creature.Breed with { Moves = () => new() { [usualMove] = all[usualMove], [otherMove] = all[otherMove] } };
        return CreatureTemplates.Puppet(creature with { Breed = breed, Scale = 1 });
    }

    /// <summary>Lets flyers follow each other round a closed way, each a little beside it.</summary>
    public static void Flock(SceneNode parent, Material material, int count, Vector3[] way)
    {
        const float Size = 1.4f, Speed = 3.5f, Spread = 3, Gap = 0.14f;

        var template = SceneNode.Template(() => Puppet("model_pterodactyl1", "fly", "fly_circle"));
        template.GetBelow<SkinnedRenderer>(inactiveToo: true)!.SharedMaterial = material;
        for (int number = 0; number < count; number++)
        {
            var flyer = template.Copy(parent: parent);
            var aside = new Vector3(0, Noise.Cell(number, 3), Noise.Cell(number, 4)) * Spread;
            flyer.LocalScale = new(Size);
            flyer.Add(new Roamer { Way = [.. way.Select(point => point + aside)], Speed = Speed, Progress = number * Gap });
            flyer.GetBelow<Animation>(inactiveToo: true)!["fly"].Speed = 0.7f * Noise.Vary(number, 5, 0.2f);
        }
    }
}
