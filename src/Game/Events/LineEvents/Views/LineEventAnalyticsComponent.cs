using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>Tells once how the player left the window of an event that has a line of steps.</summary>
public abstract class LineEventAnalyticsComponent : Component
{
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private string _type = "";
    [Authored] private Button _closeButton = null!;
    [Authored] private Button _playButton = null!;
    [Authored] private OuterTapFocus _outerTapFocus = null!;

    private bool _isFired;

    /// <summary>The event's word in reports.</summary>
    public string Type => _type;

    /// <summary>Where the player came from.</summary>
    protected OfferWindowAnalyticsData? Origin { get; set; }

    protected BaseLiveOpsAction? Action { get; set; }

    protected int CollectedRewardsCount { get; set; }

    protected abstract LineEventVisit Visit { get; }

    protected override void OnWake()
    {
        _closeButton.Clicked += () => Fire("close");
        _playButton.Clicked += () => Fire("play");
        _outerTapFocus.OnOuterTapClosed += () => Fire("outside");
    }

    protected override void OnDestroy() => Fire("unknown");

    private void Fire(string exit)
    {
        if (_isFired || Action is null)
            return;
        _isFired = true;
        _signalBus.Fire(new DlgLineEventSignal(
            Origin?.From ?? "", Origin?.FromDetails ?? "", _type, WindowVisit.Take(SceneObject), exit, Visit, Action.Guid, $"{CollectedRewardsCount}",
            Action.GetCalendarActionName()));
    }
}

/// <summary>How far the player was when the window opened.</summary>
/// <param name="Result">Whether a new step was reached since the last time.</param>
/// <param name="Tokens">Points in the step, then and now.</param>
/// <param name="Stages">Steps reached, then and now.</param>
public sealed record LineEventVisit(bool Tutorial, bool Result, string Tokens, string Stages);

/// <summary>The window of an event with a line of steps was closed.</summary>
public sealed record DlgLineEventSignal(
    string From, string FromDetails, string Type, WindowVisit Window, string Exit, LineEventVisit Visit, string ActionUniqueId, string Rewards, string ActionName);
