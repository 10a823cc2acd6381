using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>A task that follows an event of these days, until there is nothing left to do.</summary>
public sealed class EventView : ContestTaskView<IEvent>
{
    [Authored] private SceneObject _completeView = null!;
    [Authored] private string _completedEventHintKey = "";

    protected override string? EventType => Task?.Name;

    protected override BaseLiveOpsAction? ActiveEvent => Task is { IsMaxPossibleProgressCompleted: false, IsCounting: true } ? base.ActiveEvent : null;

    /// <summary>There are several of some kinds, each with a name of its own.</summary>
    protected override string GetHeader(string key) => Localization.GetText(key) is var header && header.Contains("{0}", StringComparison.Ordinal)
        ? string.Format(header, Localization.GetText(ActiveEvent?.ActionId ?? Activity?.ActionName ?? ""))
        : header;

    protected override void ShowState()
    {
        var task = Task!;
        if (Activity is null)
        {
            Log.Exception(new KeyNotFoundException($"#EventView# Cannot find event activity {task.Name}!"));
            return;
        }
        base.ShowState();
        var isDone = task.IsMaxPossibleProgressCompleted;
        ShowLock(task.MaxPossibleProgress, isDone ? Localization.GetText(_completedEventHintKey) : null);
        _completeView.SetActive(isDone);
        if (isDone)
            LockView.SetActive(false);
    }
}
