namespace Zelko.Tests;

/// <summary>What the film strips leave out: launcher heads, halos, swings, the vent, the guide and the star.</summary>
sealed class TrimmingsSheet : Sheet
{
    static readonly Vector3 Chest = new(0, 1.3f, 0);
    static readonly Vector3 OverShoulder = new(1, 2.2f, -3.7f);

    public override void Draw(Studio studio)
    {
        for (int id = PrefabPath.rocket_sharp_model; id <= PrefabPath.bullet_007_model; id++)
            Show(studio, PrefabPathTable.All[id], Chest, Chest + new Vector3(0.7f, 0.3f, 0.4f), Chest + Vector3.UnitZ / 10);
        for (int halo = 1; halo <= 5; halo++)
            Show(studio, $"Artist/Effect/Skill/halo/guanghuan_{halo}", Chest, Chest + new Vector3(0, 0.35f, 0.8f), Chest, seconds: 0.5f);
        foreach (string element in (string[])["", "_fire", "_flash", "_ice"])
            Show(studio, $"Artist/Effect/Weapon/swing{element}", Chest, OverShoulder, Chest, seconds: 0.12f);

        Show(studio, "Artist/Effect/Custom/lava_vent", Vector3.Zero, new(0, 2.5f, -7), new(0, 2.3f, 0), seconds: 1.5f);
        ShowGuide(studio);
        ShowStar(studio);
    }

    static void Begin(Studio studio) => studio.Begin(300, 200);

    static void Show(Studio studio, string template, Vector3 place, Vector3 eye, Vector3 target, float seconds = 0)
    {
        Begin(studio);
        studio.Look(eye, target, fieldOfView: 45);
        studio.Put(template, place);
        studio.Step(seconds);
        studio.Shoot(Path.GetFileName(template));
    }

    static void ShowGuide(Studio studio)
    {
        Begin(studio);
        studio.Look(OverShoulder, new(0.5f, 1.2f, 9));
        var path = PrefabManager.Get(PrefabPathTable.All[PrefabPath.PathWalker])!.Copy().Get<iRoadSignPath>()!;
        path.Initialize([.. Enumerable.Range(0, 30).Select(step => new Vector3(step * step / 40f, 0, step * 1.5f))]);
        studio.Step(0.9f);
        studio.Shoot("guide");
    }

    static void ShowStar(Studio studio)
    {
        studio.Empty(300, 200);
        new SceneNode("Camera").Add(new Camera { Orthographic = true, HalfHeight = 40, Near = -10 });
        studio.Put("Artist/Effect/UI/star/star_pfb");
        for (int shot = 0; shot < 2; shot++)
        {
            studio.Step(0.15f);
            studio.Shoot("star");
        }
    }
}
