/*
 * Turns the common flyer into its larger mother. The Flyer constructor has already shaped trunk,
 * arms and first crest, so this one swells those shapes and adds two more crests. Adorn likewise
 * lets the base decorate first, then adds teeth, horns and a tail barb.
 */
namespace Zelko.Content;

/// <summary>The mother of the flock: a crown of three crests, a toothed beak, spurred and tattered wings, and a barbed tail.</summary>
public sealed class FlockMother : Flyer
{
    public FlockMother()
    {
        Body.Triangles = 1300;
        // The swelling peaks at z 0.35, close to the chest, with factors of 1.25, 1.35 and 1.3,
        // and fades toward head and tail.
        Trunk.Bulge(at => Vector3.One + new Vector3(0.25f, 0.35f, 0.3f) * Shaping.Bell(at.Z, 0.35f, 0.6f));
        Arm!.Bulge(_ => new Vector3(1.3f));
        ShapeCrest(blend: 0.04f, detail: 10, """
            -      1.90  1.42   .04   .07   .05
            -      2.16  1.30   .034  .075  .05
            -      2.44  1.02   .022  .028  .024
            """);
        ShapeCrest(blend: 0.04f, detail: 10, """
            -      1.88  1.05   .05   .06   .05
            -      1.94   .78   .034  .06   .04
            -      1.99   .48   .022  .026  .022
            """);
    }

    /// <summary>
    /// Flyer.Adorn reads this when it makes the wing skins, so the override needs no other change.
    /// </summary>
    protected override float Tatter => 0.27f;

    protected override void Adorn(Sculpture model)
    {
        base.Adorn(model);
        AddTeeth(model, 9, 0.06f, from: 0.34f);
        int[] wing = JointsOf(Arm!);
        model.BothSides(() =>
        {
            model.On(Head).Horn(new(0.1f, 1.94f, 1.15f), new(0.24f, 2, 1.05f), new(0.3f, 2.12f, 0.8f), 0.04f);
            model.On(wing[1]).Horn(new(0.72f, 1.7f, 0.16f), new(0.7f, 1.86f, 0.08f), new(0.68f, 1.9f, -0.18f), 0.05f);
            model.On(wing[2]).Horn(new(1.3f, 1.72f, 0.62f), new(1.34f, 1.84f, 0.86f), new(1.3f, 1.74f, 1.08f), 0.055f);
            model.On(Tail[^1]).Feather(new(0, 1.5f, -0.55f), new(0.14f, 0.02f, -0.7f), Vector3.UnitX, 0.2f, Paints.Accent.Glowing);
        });
    }
}
