using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.Gifts.Impl;

/// <summary>The window of a parcel was left.</summary>
public sealed record OnDlgGiftsSignal(string UniqueId, string Exit, WindowVisit Visit);

[Event("dlg_gift", Firebase = "unique_id step_time exit")]
public sealed record DlgGift(int StepTime, string TapInfo, Guid UniqueId, [OneOf("claim", "unknown")] string Exit) : EventData;

public sealed class DlgGiftsAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private Button _claimButton = null!;
    [Authored] private GiftsWindow _window = null!;

    private string _exit = "unknown";

    protected override void OnStart() => _claimButton.Clicked += () => _exit = "claim";

    protected override void OnDestroy() => _signalBus.Fire(new OnDlgGiftsSignal(_window.GiftId, _exit, WindowVisit.Take(SceneObject)));
}
