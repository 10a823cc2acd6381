using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Quests.Impl;
using ITimer = Orvat.DeveVudodad.Tokens.ITimer;

namespace Orvat.DeveVudodad.Quests;

/// <summary>Has a say in whether a quest may begin that comes after a completed one.</summary>
public interface IQuestStartCondition : IInitializable, IDisposable
{
    bool IsQuestCanStart(int questId);
}

/// <summary>Holds quests back until their time has come.</summary>
public interface IQuestTimerCondition : IQuestStartCondition
{
    IReadOnlyDictionary<int, ITimer> QuestsTimers { get; }

    /// <summary>Who shows the player how long a quest still takes.</summary>
    IQuestGiverIdProvider? GetQuestGiverIdProvider(int questId);
}

public interface IQuestStartConditionsSystem
{
    IReadOnlyList<IQuestStartCondition> Conditions { get; }

    bool IsAllConditionsCompleted(int questId);
}

public interface IQuestsTimersDataProvider
{
    /// <summary>True when the player has no quest and the next one waits for its time.</summary>
    bool TryGetWaitingQuestTimer(out int questId, [NotNullWhen(true)] out ITimer? timer);

    bool IsQuestHasTimer(int questId);

    IQuestGiverIdProvider? GetQuestGiverIdProvider(int questId);
}
