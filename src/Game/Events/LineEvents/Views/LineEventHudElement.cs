using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>The icon of an event with a line of stages. Its bar and its badge stay behind until the tokens have arrived.</summary>
public sealed class LineEventHudElement : TokenEventHudElement
{
    [Authored] private LineProgressBar _progressBar = null!;

    private int _shownTokens;

    private ILineEvent Event => ((ILineEventAction)Action).LineEvent;

    public override void Init(BaseLiveOpsAction action)
    {
        base.Init(action);
        Show();
    }

    public override void OnContainerViewStateChanged(ViewState state)
    {
        base.OnContainerViewStateChanged(state);
        if (state == ViewState.Showing)
            Show();
    }

    protected override void UpdateState()
    {
        base.UpdateState();
        if (!Action.IsTimerFinished && Event.GetCompletedStagesCount(Event.LastVisibleTokensCount) < Event.GetCompletedStagesCount(_shownTokens))
            HudIconStateChanger.SetState(HudIconState.Open);
    }

    protected override async Task UpdateProgressBarAsync(int addProgress, CancellationToken cancellation)
    {
        await _progressBar.FillAsync(Event.Line, _shownTokens, Event.TokensCount, points =>
        {
            SetShownTokens(points);
            return Task.CompletedTask;
        }, cancellation);
        SetShownTokens(Event.TokensCount);
    }

    private void Show()
    {
        SetShownTokens(Math.Max(Event.TokensCount - Event.TokensToReplenishCount, 0));
        _progressBar.Show(Event.Line, _shownTokens);
    }

    private void SetShownTokens(int tokens)
    {
        _shownTokens = tokens;
        if (Notifier is LineEventNotifier notifier)
            notifier.ShownTokens = tokens;
        UpdateState();
        Notifier.UpdateView();
    }
}

/// <summary>Counts the stages whose reward waits to be taken.</summary>
public sealed class LineEventNotifier : LiveOpsActionsNotifier
{
    /// <summary>As many as the icon has shown so far.</summary>
    public int ShownTokens { get; set; }

    protected override bool IsDefaultNotification(out int amount)
    {
        amount = Action is ILineEventAction { LineEvent: var line }
            ? Enumerable.Range(0, line.GetCompletedStagesCount(ShownTokens)).Count(stage => !line.IsStageRewardCollected(stage))
            : 0;
        return amount > 0;
    }
}
