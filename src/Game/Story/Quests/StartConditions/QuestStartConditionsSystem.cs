namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>
/// Asks all conditions. The first who asks finds them ready: quests are looked for while services are still being made.
/// </summary>
public sealed class QuestStartConditionsSystem(IInstantiator instantiator) : IQuestStartConditionsSystem, IDisposable
{
    private List<IQuestStartCondition>? _conditions;

    public IReadOnlyList<IQuestStartCondition> Conditions => _conditions ??= Create();

    public bool IsAllConditionsCompleted(int questId) => Conditions.All(condition => condition.IsQuestCanStart(questId));

    public void Dispose()
    {
        foreach (var condition in _conditions ?? [])
            condition.Dispose();
        _conditions = null;
    }

    private List<IQuestStartCondition> Create()
    {
        List<IQuestStartCondition> conditions = [instantiator.Instantiate<PreviousQuestCompletedCondition>(), instantiator.Instantiate<QuestTimerCondition>()];
        conditions.ForEach(condition => condition.Initialize());
        return conditions;
    }
}
