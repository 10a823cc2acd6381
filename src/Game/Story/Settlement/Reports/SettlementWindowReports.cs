using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Reports how long the player listened to what is said about a new building.</summary>
public sealed class DlgBuildCompleteAnalyticsComponent : FrameworkBehaviour<SettlementModule>
{
    [Inject] private SignalBus _signalBus = null!;

    protected override void OnDestroy() => _signalBus.Fire(new OnBuildCompleteSettlementSignal(
        GetComponent<SettlementCharacterSpeechWindow>()?.Building?.GetAnalyticsId() ?? "", WindowVisit.Take(SceneObject)));
}

/// <summary>Reports how the player took it that coins came back.</summary>
public sealed class DlgSettlementUpdComponent : FrameworkBehaviour<SettlementModule>
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private SettlementModule _settlement = null!;

    private int _count;

    /// <summary>Before they are paid.</summary>
    protected override void OnWake()
    {
        base.OnWake();
        _count = _settlement.State.TokensToRefund;
    }

    protected override void OnDestroy() => _signalBus.Fire(new OnSettlementUpdSignal(_settlement.CurrentSettlementLevel, _count, WindowVisit.Take(SceneObject)));
}
