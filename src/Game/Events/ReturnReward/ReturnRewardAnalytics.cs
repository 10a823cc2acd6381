using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.ReturnReward.Impl;

/// <summary>A window with a reward was closed.</summary>
public sealed record DlgRewardSignal(string DlgType, string From, int StepTime);

/// <summary>Tells how long the player looked at what they were given.</summary>
public sealed class ReturnRewardAnalytics : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;

    protected override void OnDestroy() => _signalBus.Fire(new DlgRewardSignal("return_reward", "city_auto", WindowVisit.Take(SceneObject).StepTime));
}
