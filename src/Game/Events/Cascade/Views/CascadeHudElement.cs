using Engine.UI;
using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>The event's icon, with a bar for the way to the next step.</summary>
public sealed class CascadeHudElement : BaseLiveOpsHudElementWithReplenishAnimation
{
    [Inject] private ICascade _cascade = null!;
    [Inject] private ISound _sound = null!;

    /// <summary>Show what is collected.</summary>
    [Authored] private List<Image> _icons = [];
    [Authored] private CascadeProgressBarController _progressBar = null!;
    [Authored] private ISoundData? _soundData = null;

    private int _shownCollected;

    public override void Init(BaseLiveOpsAction action)
    {
        _icons.ForEach(icon => icon.Sprite = _cascade.CollectedIconSprite);
        base.Init(action);
        Show();
    }

    public override bool NeedShowReplenishAnimation() => _cascade.GetReplenishData().ResultAdd > 0;

    public override void OnContainerViewStateChanged(ViewState state)
    {
        base.OnContainerViewStateChanged(state);
        if (state == ViewState.Showing)
            Show();
    }

    protected override int GetReplenishAmount() => _cascade.GetReplenishData().ResultAdd;

    protected override int DefaultTokensAmount() => _cascade.GetReplenishData().DefaultAdd;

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

    /// <summary>The badge counts each step as the bar reaches it.</summary>
    protected override async Task UpdateProgressBarAsync(int addProgress, CancellationToken cancellation)
    {
        await _progressBar.ShowProgressBarAsync(_shownCollected, addProgress, SetShownCollected, cancellation);
        SetShownCollected(_cascade.Collected);
    }

    private void Show()
    {
        var shown = _cascade.GetReplenishData().PrevValue;
        _progressBar.Init(shown);
        SetShownCollected(shown);
    }

    private void SetShownCollected(int collected)
    {
        _shownCollected = collected;
        if (Notifier is CascadeNotifier notifier)
            notifier.ShownCollected = collected;
        UpdateState();
        Notifier.UpdateView();
    }
}
