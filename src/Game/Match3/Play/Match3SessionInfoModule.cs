/*
 * Keeps the session info of the level now played and raises OnSessionInfoChanged whenever it is
 * assigned. SetSessionInfo and ResetSessionInfo both pass through ClearGoals, which destroys the
 * counters of the goals held so far and empties their list. The match-3 module's two events lead
 * to the same cleaning, from the constructor until Dispose lets go of them.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Holds the state of the level being played, and ends its goals with it.</summary>
public sealed class Match3SessionInfoModule : IMatch3SessionInfoModule, IModule, IDisposable
{
    private readonly IMatch3Module _match3Module;
    private SessionInfo? _current;

    public Match3SessionInfoModule(IMatch3Module match3Module)
    {
        _match3Module = match3Module;
        _match3Module.OnAfterSessionDestroy += OnAfterSessionDestroy;
        _match3Module.OnBeforeStartExternalLevel += ClearGoals;
    }

    public event Action<SessionInfo?>? OnSessionInfoChanged;

    public event Action? OnSessionInfoBaking;

    public SessionInfo? CurrentSessionInfo
    {
        get => _current;
        // Listeners hear of every assignment, even of the same value, and get null after a reset.
        set
        {
            _current = value;
            OnSessionInfoChanged?.Invoke(value);
        }
    }

    public void SetSessionInfo(SessionInfo sessionInfo)
    {
        // Comes before the assignment, because ClearGoals reaches the old goals only through
        // _current.
        ClearGoals();
        CurrentSessionInfo = sessionInfo;
        // Baked once it is current: whoever reads CurrentSessionInfo during the bake finds the new
        // one, but listeners of OnSessionInfoChanged were told before it.
        sessionInfo.Bake();
    }

    public void ResetSessionInfo()
    {
        ClearGoals();
        CurrentSessionInfo = null;
    }

    public void OnSessionInfoBakingExecutor() => OnSessionInfoBaking?.Invoke();

    /// <summary>A goal of colours has a counter for each.</summary>
    public int GetCurrentSessionCountTargetCounters() =>
        _current?.GetGoals.Sum(goal => goal is ColorCollectionGoal colors ? colors.ColorTarget.Count : 1) ?? 0;

    public void Dispose()
    {
        _match3Module.OnAfterSessionDestroy -= OnAfterSessionDestroy;
        _match3Module.OnBeforeStartExternalLevel -= ClearGoals;
        ClearGoals();
    }

    private void OnAfterSessionDestroy(ILevelSession session) => ResetSessionInfo();

    private void ClearGoals()
    {
        if (_current is null)
            return;
        foreach (var goal in _current.GetGoals)
            goal.DestroyAllCounters();
        // A start of an external level leaves _current in place, so the emptied list keeps the
        // next ClearGoals from destroying the same counters twice.
        _current.GetGoals.Clear();
    }
}
