using Engine.UI;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Reports how the window before an upgrade was left, once for each time that it was in sight.</summary>
public sealed class DlgBuildAnalyticsComponent : FrameworkBehaviour<SettlementModule>
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private TokensModule _tokens = null!;

    [Authored] private Button _closeButton = null!;

    private bool _isSent;

    protected override void OnWake()
    {
        base.OnWake();
        _closeButton.Clicked += () => Report("close");
        SceneObject.RequireComponent<StartBuildingUpgradeWindow>().OnStartNewUpgradeProcess += () => Report("complete");
        if (GetComponent<OuterTapFocus>() is { } focus)
            focus.OnOuterTapClosed += () => Report("outside");
        _tokens.OnShopWindowOpen += Report;
    }

    protected override void OnEnable()
    {
        _isSent = false;
        WindowVisit.Take(SceneObject);
    }

    protected override void OnDestroy()
    {
        _tokens.OnShopWindowOpen -= Report;
        Report("unknown");
    }

    private void Report(string exit)
    {
        if (_isSent)
            return;
        _isSent = true;
        var building = GetComponent<StartBuildingUpgradeWindow>()?.Building;
        _signalBus.Fire(new OnBuildSettlementSignal(building?.GetAnalyticsId() ?? "", exit, WindowVisit.Take(SceneObject)));
    }
}
