using Zelko.kwEvent;
using static Zelko.kwEvent.EventConditionBehaviorType;

namespace Zelko.Tests.Flow;

public class LevelEventTests
{
    readonly CEventManager events = new();
    int fired;

    static readonly (EventCondition Waiting, EventCondition Raised, bool Matches)[] Cases =
    [
        (new EventCondition_MobByWave(2, 0, Dead, 5), new EventCondition_MobByWave(2, 0, Dead, 0), true),
        (new EventCondition_MobByWave(2, 0, Dead, 0), new EventCondition_MobByWave(2, 1, Dead, 0), false),
        (new EventCondition_MobByWave(2, 0, State, 5), new EventCondition_MobByWave(2, 0, State, 6), false),
        (new EventCondition_MobByID(7, State, 5), new EventCondition_MobByID(7, State, 5), true),
        (new EventCondition_MobByID(7, Appear, 0), new EventCondition_MobByID(7, Dead, 0), false),
        (new EventCondition_WaveNumberLeft(3, 5), new EventCondition_WaveNumberLeft(3, 4), true),
        (new EventCondition_WaveNumberLeft(3, 5), new EventCondition_WaveNumberLeft(3, 5), false),
        (new EventCondition_StealEgg_Home(5, 2), new EventCondition_StealEgg_Home(5, 3), false),
        (new EventCondition_StealEgg_Home(5, 2), new EventCondition_StealEgg_Take(5, 2), false),
        (new EventCondition_StealEgg_Take(5, 0), new EventCondition_StealEgg_Take(5, 0), true),
    ];

    T Event<T>(EventCondition condition, bool finishes) where T : EventBase, new() =>
        new() { m_Compare = condition, m_TriggerFunc = _ => ++fired > 0 && finishes };

    [Fact]
    public void ConditionsMatchWhatTheyWaitFor() =>
        Assert.All(Cases, row => Assert.Equal(row.Matches, row.Waiting.IsMatch(row.Raised)));

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void AnEventFiresOnceInTheStepAfterItWasRaisedAndAgainOnlyIfItStays(bool finishes, int total)
    {
        var death = new EventCondition_MobByID(7, Dead, 0);
        events.AddEvent(Event<EventByFrame>(death, finishes));

        events.Trigger(death);
        events.Trigger(death);
        Assert.Equal(0, fired);
        events.Update(0);
        events.Update(0);
        Assert.Equal(1, fired);

        events.Trigger(death);
        events.Update(0);
        Assert.Equal(total, fired);
    }

    [Fact]
    public void AnImmediateEventFiresInsideTheCallAndIsDropped()
    {
        var death = new EventCondition_MobByID(7, Dead, 0);
        events.AddEvent(Event<EventBase>(death, finishes: true));

        events.TriggerImmediately(death);
        events.TriggerImmediately(death);

        Assert.Equal(1, fired);
    }
}
