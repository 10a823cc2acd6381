/*
 * Counts playing time in two dictionaries, by quest and by goal, to which a timer adds one each
 * second. The save is read when counting begins and written when focus is lost or the game quits.
 * Finishing a quest or goal drops its entry, so QuestReports asks for the time first.
 */
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Counts the seconds that quests and goals take, while the game has the focus.</summary>
public sealed class QuestPlayTimeLogger : IDisposable
{
    private readonly ISaveStateProvider _saveStateProvider;
    private readonly QuestsDataController _questsDataController;
    private readonly ISaveEventDispatcher _saveEventDispatcher;
    private readonly Dictionary<int, int> _playTimesByQuestId = [];
    private readonly Dictionary<int, int> _playTimesByGoalId = [];
    private IDisposable? _ticks;

    public QuestPlayTimeLogger(
        ISaveStateProvider saveStateProvider, QuestsDataController questsDataController, ISaveEventDispatcher saveEventDispatcher)
    {
        _saveStateProvider = saveStateProvider;
        _questsDataController = questsDataController;
        _saveEventDispatcher = saveEventDispatcher;
        saveEventDispatcher.OnBeforeApplicationFocus += OnFocus;
        saveEventDispatcher.OnBeforeApplicationQuit += OnQuit;
        questsDataController.OnQuestAvailable += StartLogQuestTime;
        // Quests that opened while the data controller was being built were announced before this
        // class could listen, so they are picked up from the list.
        foreach (var questId in questsDataController.AvailableQuests)
            _playTimesByQuestId[questId] = QuestState.GetPlayTime(questId);
        Count();
    }

    private IQuestState QuestState => _saveStateProvider.QuestState;

    public void Dispose()
    {
        _saveEventDispatcher.OnBeforeApplicationFocus -= OnFocus;
        _saveEventDispatcher.OnBeforeApplicationQuit -= OnQuit;
        _questsDataController.OnQuestAvailable -= StartLogQuestTime;
        _ticks?.Dispose();
    }

    public void StartLogQuestTime(int questId) => _playTimesByQuestId[questId] = 0;

    /// <summary>One that is counted already goes on.</summary>
    public void StartLogGoalPlayTime(int goalId) => _playTimesByGoalId.TryAdd(goalId, QuestState.GetPlayTimeForGoal(goalId));

    /// <summary>
    /// Gives 0 for a quest that isn't counted, also once it is finished.
    /// </summary>
    public int GetQuestPlayTime(int questId) => _playTimesByQuestId.GetValueOrDefault(questId);

    public int GetGoalPlayTime(int goalId) => _playTimesByGoalId.GetValueOrDefault(goalId);

    /// <summary>The times of its goals are gone with it.</summary>
    public void FinishLogQuestTime(int questId)
    {
        _playTimesByQuestId.Remove(questId);
        QuestState.ClearPlayTimeForAllGoals();
    }

    public void FinishLogGoalTime(int goalId)
    {
        // Both places must forget it: an entry left in memory would be written back to the save by
        // the next OnQuit.
        _playTimesByGoalId.Remove(goalId);
        QuestState.ClearPlayTimeForGoal(goalId);
    }

    private void Count()
    {
        // Gaining focus twice in a row would otherwise leave two timers, and each second would
        // count double.
        _ticks?.Dispose();
        _ticks = GameTimer.Every(1, AddSecond, GameTime.Unscaled);
    }

    private void AddSecond()
    {
        // Only values of existing keys are replaced, which current .NET allows while enumerating;
        // adding a key in here would throw.
        foreach (var questId in _playTimesByQuestId.Keys)
            _playTimesByQuestId[questId]++;
        foreach (var goalId in _playTimesByGoalId.Keys)
            _playTimesByGoalId[goalId]++;
    }

    private void OnFocus(bool hasFocus)
    {
        // The dictionaries outlive the loss of focus: a quest left at 40 seconds goes on from 40.
        if (hasFocus)
            Count();
        else
            OnQuit();
    }

    private void OnQuit()
    {
        // The stopped timer stays in the field, and Count or Dispose will dispose it again.
        _ticks?.Dispose();
        foreach (var (questId, seconds) in _playTimesByQuestId)
            QuestState.SetPlayTime(questId, seconds);
        foreach (var (goalId, seconds) in _playTimesByGoalId)
            QuestState.SetPlayTimeForGoal(goalId, seconds);
    }
}
