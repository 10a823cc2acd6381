using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;

/// <summary>The icon to which won tokens fly.</summary>
public abstract class TokenEventHudElement<TEvent> : BaseLiveOpsHudElementWithReplenishAnimation where TEvent : ITokenEvent
{
    [Inject] private TEvent _tokenEvent = default!;
    [Inject] private ISound _sound = null!;

    [Authored] private ISoundData? _moveKeysSoundData = null;

    protected TEvent TokenEvent => _tokenEvent;

    public override bool NeedShowReplenishAnimation() => _tokenEvent.TokensToReplenishCount > 0;

    public override void OnContainerViewStateChanged(ViewState state)
    {
        base.OnContainerViewStateChanged(state);
        if (state != ViewState.Showing)
            return;
        UpdateState();
        Notifier.UpdateView();
    }

    protected override int GetReplenishAmount() => _tokenEvent.TokensToReplenishCount;

    protected override int DefaultTokensAmount() => _tokenEvent.DefaultTokensToReplenishCount;

    protected override bool NeedShowXReward() => _tokenEvent.LastCompletedLevelComplexity != LevelComplexity.Normal;

    protected override void ResetReplenishData()
    {
        _tokenEvent.TokensToReplenishCount = 0;
        Notifier.UpdateView();
    }

    protected override void PlaySoundEffect() => _sound.PlaySound(_moveKeysSoundData);
}

/// <summary>How many tokens the player has.</summary>
public abstract class TokenEventCounter<TEvent> : Component where TEvent : ITokenEvent
{
    [Inject] private TEvent _tokenEvent = default!;

    [Authored] private Engine.UI.Text countText = null!;

    protected override void OnEnable()
    {
        _tokenEvent.OnTokensChanged += Show;
        Show(_tokenEvent.TokensCount);
    }

    protected override void OnDisable() => _tokenEvent.OnTokensChanged -= Show;

    private void Show(int tokensCount) => countText.Value = $"{Math.Max(tokensCount, 0)}";
}
