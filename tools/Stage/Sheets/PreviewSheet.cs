using Zelko.Content;

namespace Zelko.Tests;

/// <summary>The menus' hunter with a weapon of each kind as he fires it, and a party that walks in.</summary>
sealed class PreviewSheet : Sheet
{
    static readonly (int Hunter, int Weapon)[] Choices = [(1, 4), (2, 24), (3, 1), (4, 3), (5, 14), (6, 5), (7, 26), (1, 23)];

    public override void Draw(Studio studio)
    {
        foreach (var (hunter, weapon) in Choices)
        {
            Show(studio, 600, 400, VillagePlace.Forge, menu => HunterPreview.Build(menu, new(-60, 0), new(150, 250)));
            var preview = Scenes.Any<Role_Control>()!;
            preview.ChangeRole(hunter);
            preview.ChangeWeapon(weapon);
            preview.SetRoleFixedRotation(0, -40, 0);
            studio.Step(weapon == 14 ? 1.4f : 1.08f);
            studio.Shoot();
        }

        ShootParty(studio);
        studio.Save("preview", columns: 3);
    }

    static void ShootParty(Studio studio)
    {
        Show(studio, 600, 400, VillagePlace.Tavern, menu => HunterPreview.BuildParty(menu, default, new(460, 200), new Vector3[3]));
        foreach (var (number, member) in Scenes.All<Role_Control>().Index())
        {
            member.ChangeRole(Choices[number].Hunter);
            member.ChangeWeapon(Choices[number].Weapon);
            member.SetRoleFixedRotation(0, 150, 0);
            member.SetBottomShow(true, 0);
            member.SetPosMove(number == 0 ? -5.6f : -2, 0, 0, 0, 0, 0, Role_Control.MoveType.Enter);
        }

        studio.Step(1);
        studio.Shoot();
    }

    static void Show(Studio studio, int width, int height, VillagePlace place, Action<VUIControl> addPreview)
    {
        studio.Show(width, height, () =>
        {
            VillageView.Behind(place);
            var root = new SceneNode("Menu").Add<VUI>();
            addPreview(root.ControlManager);
            root.Node.SetLayerWithChildren(root.layer);
        });
        PrefabManager.Initialize();
        iGameApp.GetInstance().m_GameData.LoadTables();
    }
}
