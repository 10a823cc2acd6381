/*
 * Gathers what happened in a page's window and fires it as one signal when the window is
 * destroyed, so every way of closing it is covered. CommunityInstaller binds that signal to the
 * DlgCommunity event.
 */
using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Community.Impl;

/// <summary>A page's window was left.</summary>
public sealed record OnDlgCommunitySignal(int StepTime, string From, string Type, string Result);

[Event("dlg_community", Firebase = "step_time from! type! result!")]
public sealed record DlgCommunity(int StepTime, string From, string Type, string Result) : EventData;

public sealed class DlgCommunityAnalyticsComponent : FrameworkBehaviour<SignalBus>, IDataConsumer
{
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private PromoWindow _promoWindow = null!;

    private string _from = CommunityPromoAnalyticsFrom.Trigger.Value;
    private string _type = "";
    /// <summary>
    /// Stays "close" unless the window reports that the subscribe flow has finished.
    /// </summary>
    private string _result = "close";

    public void SetData(IDataProvider? dataProvider)
    {
        // Data without an origin keeps the earlier value, which is "trigger" at first. The page's
        // number becomes its lower-case name, so 10 gives "instagram".
        _from = dataProvider?.GetData<CommunityPromoAnalyticsFrom>()?.Value ?? _from;
        _type = dataProvider?.GetData<ICommunityPromoChannel>() is { } channel ? $"{(CommunityPromoChannels)channel.Id}".ToLowerInvariant() : "";
    }

    protected override void OnStart() => _promoWindow.OnSubscribeFlowFinished += () => _result = "subscribe";

    protected override void OnDestroy() => _signalBus.Fire(new OnDlgCommunitySignal(WindowVisit.Take(SceneObject).StepTime, _from, _type, _result));
}
