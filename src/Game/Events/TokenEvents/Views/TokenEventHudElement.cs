/*
 * Connects a token event to the HUD: one component feeds the replenish animation of the icon, the
 * other keeps a text equal to the token count. The icon reads the tokens still to be shown from
 * the event and sets them to zero on reset, so the same tokens aren't animated twice. The counter
 * listens to the event only while it is enabled.
 */
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;

/// <summary>The icon to which won tokens fly.</summary>
public abstract class TokenEventHudElement : BaseLiveOpsHudElementWithReplenishAnimation
{
    [Inject] private ISound _sound = null!;

    [Authored] private ISoundData? _moveKeysSoundData = null;

    private ITokenEvent TokenEvent => ((ITokenEventAction)Action).TokenEvent;

    public override bool NeedShowReplenishAnimation() => TokenEvent.TokensToReplenishCount > 0;

    public override void OnContainerViewStateChanged(ViewState state)
    {
        base.OnContainerViewStateChanged(state);
        if (state != ViewState.Showing)
            return;
        // Only the start of showing refreshes the icon; other view states go to the base alone.
        UpdateState();
        Notifier.UpdateView();
    }

    protected override int GetReplenishAmount() => TokenEvent.TokensToReplenishCount;

    protected override int DefaultTokensAmount() => TokenEvent.DefaultTokensToReplenishCount;

    protected override void ResetReplenishData()
    {
        TokenEvent.TokensToReplenishCount = 0;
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
        // Changes made while the counter was disabled raised no call here, so the present count is
        // read at once.
        Show(_tokenEvent.TokensCount);
    }

    protected override void OnDisable() => _tokenEvent.OnTokensChanged -= Show;

    /// <summary>
    /// A negative count is shown as 0.
    /// </summary>
    private void Show(int tokensCount) => countText.Value = $"{Math.Max(tokensCount, 0)}";
}
