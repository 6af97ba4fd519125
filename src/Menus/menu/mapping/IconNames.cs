namespace Zelko;

/// <summary>The names of the menus' pictures, in runs of ids.</summary>
static class IconNames
{
    /// <summary>Added to an active skill's id, this gives its square picture.</summary>
    public const int SquareSkills = 99000;

    static readonly string[] ActiveSkills = ["kuangbao", "chongfeng", "zhiliao", "dunxing", "huti", "kuangbao"];

    /// <summary>A name is species or region, strain and part; its last digit is the grade of the part.</summary>
    public static Dictionary<int, string> Goods() => Table(
        From(100001,
            "bawanglong_BOSS_ya1", "shuangguanlong_BOSS_duzhi1", "shuangguanlong_gongyou_longpi1", "shuangguanlong_putong_duzhi1",
            "shuangguanlong_bianyi_duzhi1", "yilong_gongyou_longzhua1", "yilong_BOSS_yizhua1", "yilong_putong_yizhua1",
            "yilong_bianyi_yizhua1", "sanjiaolong_gongyou_linke1", "sanjiaolong_putong_touke1", "sanjiaolong_bianyi_touke1",
            "sanjiaolong_BOSS_touke1", "xunmenglong_BOSS_duanwei1", "xunmenglong_gongyou_longgu1", "xunmenglong_putong_duanwei1",
            "xunmenglong_bianyi_duanwei1", "jibeilong_BOSS_weici1", "jianlong_BOSS_beici1", "shuangqiyilong_boss_toujiao1",
            "shangu_gongyou_tiekuangshi1", "yulin_gongyou_caishuijing1", "yanjiang_gongyou_rongyankuai1",
            "bingchuan_gongyou_bingjiejin1"),
        From(200001,
            "shuangqiyilong_boss_toujiao3", "bawanglong_BOSS_ya3", "shuangguanlong_BOSS_duzhi3", "shuangguanlong_putong_duzhi3",
            "shuangguanlong_bianyi_duzhi3", "yilong_BOSS_yizhua", "yilong_putong_yizhua3", "yilong_bianyi_yizhua3",
            "sanjiaolong_BOSS_touke3", "sanjiaolong_putong_touke3", "sanjiaolong_bianyi_touke3", "xunmenglong_BOSS_duanwei3",
            "xunmenglong_putong_duanwei3", "xunmenglong_bianyi_duanwei3", "jibeilong_BOSS_weici3", "jianlong_BOSS_beici3",
            "shuangguanlong_gongyou_longpi3", "yilong_gongyou_longzhua3", "sanjiaolong_gongyou_linke3", "xunmenglong_gongyou_longgu3"),
        From(300001,
            "bawanglong_BOSS_beijia1", "shuangguanlong_BOSS_guan1", "shuangguanlong_putong_guan1", "shuangguanlong_bianyi_guan1",
            "yilong_BOSS_yimo1", "yilong_putong_yimo1", "yilong_bianyi_yimo1", "sanjiaolong_BOSS_jiao1", "sanjiaolong_putong_jiao1",
            "sanjiaolong_bianyi_jiao1", "xunmenglong_putong_tougu1", "xunmenglong_bianyi_tougu1", "xunmenglong_BOSS_tougu1",
            "jibeilong_BOSS_xiongmo1", "jianlong_boss_duanwei1", "shuangqiyilong_boss_tuijia1", "shangu_gongyou_tiekuangshi3",
            "yulin_gongyou_caishuijing3", "yanjiang_gongyou_rongyankuai3", "bingchuan_gongyou_bingjiejin3"),
        From(400001,
            "bawanglong_BOSS_beijia3", "shuangguanlong_BOSS_guan3", "shuangguanlong_putong_guan3", "shuangguanlong_bianyi_guan3",
            "yilong_BOSS_yimo3", "yilong_putong_yimo3", "yilong_bianyi_yimo3", "sanjiaolong_BOSS_jiao3", "sanjiaolong_putong_jiao3",
            "sanjiaolong_bianyi_jiao3", "xunmenglong_BOSS_tougu3", "xunmenglong_putong_tougu3", "xunmenglong_bianyi_tougu3",
            "jibeilong_BOSS_xiongmo3", "jianlong_boss_duanwei3", "shuangqiyilong_boss_tuijia3"),
        From(500001,
            "bawanglong_BOSS_touke1", "jibeilong_BOSS_gusui1", "jianlong_boss_tougu1", "shuangqiyilong_boss_tuijia1"),
        From(600001,
            "bawanglong_BOSS_touke3", "jibeilong_BOSS_gusui3", "jianlong_boss_tougu3", "shuangqiyilong_boss_ya3",
            "xiyou_lierenzhengming"),
        Numbered(700001, 5, n => $"duihuanquan_{n}"));

    /// <summary>The sixth hunter shares the pictures of the first.</summary>
    public static Dictionary<int, string> Skills() => Table(
        From(1, ActiveSkills),
        From(SquareSkills + 1, ActiveSkills.Select(name => name + "2")),
        Numbered(1001, 7, n => $"passiveskill_100{n}"),
        Numbered(2001, 9, n => $"passiveskill_200{n}"),
        Numbered(3001, 9, n => $"passiveskill_300{n}"),
        Numbered(4001, 8, n => $"passiveskill_400{n}"),
        Numbered(5001, 9, n => $"passiveskill_500{n}"),
        Numbered(6001, 7, n => $"passiveskill_100{n}"));

    public static Dictionary<int, string> Items() => Table(
        Role_Control.WeaponIDs.Select(id => (id, $"Weapon{id:d3}")),
        Numbered(10001, 8, n => $"Stoneskin_{n:d3}"),
        Numbered(20001, 6, n => $"avatar_{n:d2}_h"),
        Numbered(30001, 6, n => $"avatar_{n:d2}_u"),
        Numbered(40001, 6, n => $"avatar_{n:d2}_l"),
        Numbered(50001, 5, n => $"guanghuan_{n}"),
        Numbered(60001, 5, n => $"shouzhuo_{n}"),
        Numbered(70001, 5, n => $"xianglian_{n}"));

    public static Dictionary<int, string> Props() => Table(From(1, "Abundance", "Fury"));

    public static Dictionary<int, string> Portraits() => Table(From(1, "avatar1", "avatar5", "avatar4", "avatar3", "avatar2", "avatar6"));

    public static Dictionary<int, string> Landscapes() => Table(From((int)MainLevelType.None, "", "p7", "p4", "p3", "p5", "p8", "p2"));

    static IEnumerable<(int ID, string Name)> From(int firstID, params IEnumerable<string> names) =>
        names.Select((name, index) => (firstID + index, name));

    /// <summary>A run whose names count from 1.</summary>
    static IEnumerable<(int ID, string Name)> Numbered(int firstID, int count, Func<int, string> name) =>
        From(firstID, Enumerable.Range(1, count).Select(name));

    static Dictionary<int, string> Table(params IEnumerable<(int ID, string Name)>[] runs) => runs.SelectMany(run => run).ToDictionary();
}
