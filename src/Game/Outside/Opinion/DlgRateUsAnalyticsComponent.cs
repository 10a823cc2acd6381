using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.UserReview.Impl;

/// <summary>The player has answered, or not.</summary>
public sealed record OnDlgRateUsSignal(string Exit, string Type, WindowVisit Visit);

[Event("dlg_rate_us", Firebase = "exit type step_time")]
public sealed record DlgRateUs(
    int StepTime, string TapInfo, [OneOf("like", "dislike", "close", "unknown")] string Exit, [OneOf("review", "opinion")] string Type) : EventData;

public sealed class DlgRateUsAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private string _type = "";
    [Authored] private Button _closeButton = null!;
    [Authored] private Button _likeButton = null!;
    [Authored] private Button _dislikeButton = null!;

    private string _exit = "unknown";

    protected override void OnStart()
    {
        _closeButton.Clicked += () => _exit = "close";
        _likeButton.Clicked += () => _exit = "like";
        _dislikeButton.Clicked += () => _exit = "dislike";
    }

    protected override void OnDestroy() => _signalBus.Fire(new OnDlgRateUsSignal(_exit, _type, WindowVisit.Take(SceneObject)));
}
