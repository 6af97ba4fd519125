namespace Zelko.Tests;

/// <summary>The first try at a level on a journey from a new save.</summary>
/// <param name="Savings">How many hunts of its area bring what the purse held.</param>
sealed record Stage(Result First, double Savings)
{
    /// <summary>Later tries, and returns for materials, would weigh the purse against an old area's pay.</summary>
    public static IEnumerable<Stage> Of(iGameData data, IEnumerable<Result> journeys) =>
        from tries in journeys.GroupBy(hunt => (hunt.Bout.Series, hunt.Bout.Seed, hunt.Bout.Level))
        let first = tries.First()
        select new Stage(first, first.Purse.Gold / PayIn(data, first.Bout.Area));

    static double PayIn(iGameData data, int area) =>
        data.m_GameLevelCenter.GetGroupInfo(area)!.ltLevelList.Average(level => new LevelYield(data, data.GetGameLevelInfo(level)!).Gold);
}

/// <summary>What the journeys lost, owned and bought, area by area.</summary>
static class Travelogue
{
    public static IEnumerable<string> Lines(iGameData data, IEnumerable<Result> results)
    {
        foreach (var series in results.Where(hunt => hunt.Bout.IsJourney).GroupBy(hunt => hunt.Bout.Series))
        {
            yield return $"{series.Key}: area, hunts, lost, the most hunts' pay unspent; at its last level gold, crystals and purchases";
            foreach (var area in series.GroupBy(hunt => hunt.Bout.Area).OrderBy(area => area.Key))
            {
                int last = area.Max(hunt => hunt.Bout.Level);
                var stages = Stage.Of(data, area).ToList();
                var ends = stages.FindAll(stage => stage.First.Bout.Level == last).ConvertAll(stage => stage.First.Purse);
                yield return $"{area.Key,4}  {area.Count(),4}  {1 - Verdict.Share(area),4:0%}  {stages.Max(stage => stage.Savings),5:0.0}"
                    + $"  {ends.Average(end => end.Gold),9:0}  {ends.Average(end => end.Crystals),5:0}"
                    + $"  {ends.Average(end => end.Purchases),4:0}";
            }
        }
    }
}
