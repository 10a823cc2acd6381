/*
 * Listens to the claim button and fires the same signal as WhatsNewWindow, but with "subscribe"
 * where the window sends "close". Time and taps are read at the click; a missing counter gives 0
 * or an empty list.
 */
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.WhatsNew.Impl;

/// <summary>Tells that a page's badge in the news was pressed.</summary>
public sealed class WhatsNewAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private Button _claimButton = null!;

    protected override void OnStart() => _claimButton.Clicked += () => _signalBus.Fire(new OnDlgWhatsNewSignal(
        GetComponent<AnalyticsStepTimeGetter>()?.GetStepTime() ?? 0, GetComponent<AnalyticsTapInfoGetter>()?.GetTapInfo() ?? [], "subscribe"));
}
