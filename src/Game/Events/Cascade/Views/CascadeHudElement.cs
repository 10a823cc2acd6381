using Engine.UI;
using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Gui;
using Orvat.DeveVudodad.Sound;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>The event's icon, with a bar for the way to the next step.</summary>
public sealed class CascadeHudElement : BaseLiveOpsHudElementWithReplenishAnimation
{
    [Inject] private ICascade _cascade = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private Image _icon = null!;
    [Authored] private BaseProgressBar _progressBar = null!;
    [Authored] private ISoundData? _soundData = null;

    private int _shownCollected;

    public override void Init(BaseLiveOpsAction action)
    {
        _icon.Sprite = _cascade.CollectedIconSprite;
        ShowCollected(_cascade.GetReplenishData().PrevValue);
        base.Init(action);
    }

    public override bool NeedShowReplenishAnimation() => _cascade.GetReplenishData().ResultAdd > 0;

    public override void OnContainerViewStateChanged(ViewState state)
    {
        base.OnContainerViewStateChanged(state);
        if (state != ViewState.Showing)
            return;
        ShowCollected(_cascade.GetReplenishData().PrevValue);
        UpdateState();
        Notifier.UpdateView();
    }

    protected override int GetReplenishAmount() => _cascade.GetReplenishData().ResultAdd;

    protected override int DefaultTokensAmount() => _cascade.GetReplenishData().DefaultAdd;

    protected override bool NeedShowXReward() => DefaultTokensAmount() < GetReplenishAmount();

    protected override void ResetReplenishData() => _cascade.ResetReplenishData();

    protected override void PlaySoundEffect()
    {
        if (_soundData is not null)
            _sound.PlaySound(_soundData);
    }

    protected override void UpdateState()
    {
        base.UpdateState();
        var state = _cascade.GetState();
        if (state.GetReadyForGiveRewards(_shownCollected, out var lastOpenRewardIndex) > 0 && state.LastViewedRewardIndex < lastOpenRewardIndex)
            HudIconStateChanger.SetState(HudIconState.Open);
    }

    /// <summary>Stage by stage: a full bar begins anew while there is a next one.</summary>
    protected override async Task UpdateProgressBarAsync(int addProgress, CancellationToken cancellation)
    {
        var state = _cascade.GetState();
        var last = Math.Min(_shownCollected + addProgress, state.GetMaxPossibleCollected());
        while (_shownCollected < last)
        {
            var end = Math.Min(last, state.GetTargetProgressByCollectedPoints(_shownCollected));
            var start = state.GetPrevTargetProgressByCollectedPoints(_shownCollected);
            _progressBar.Init(state.GetStageTargetProgress(_shownCollected));
            await _progressBar.SetProgressAsync(end - start, _shownCollected - start, cancellation);
            _shownCollected = end;
            UpdateState();
        }
        ShowCollected(_cascade.Collected);
        Notifier.UpdateView();
    }

    private void ShowCollected(int collected)
    {
        _shownCollected = collected;
        if (Notifier is CascadeNotifier notifier)
            notifier.ShownCollected = collected;
        var state = _cascade.GetState();
        if (state.GetStageTargetProgress(collected) is > 0 and var length)
            _progressBar.Init(new ProgressBarData(length, state.GetStageProgress(collected)));
    }
}
