using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Reports once how the player answered whether to leave the level. It sees each press before the window does.</summary>
public sealed class LevelExitAnalyticsComponent : FrameworkBehaviour<LevelDlgReporter>
{
    [Inject] private LevelDlgReporter _reporter = null!;

    [Authored] private Button _exitButton = null!;
    [Authored] private Button _closeButton = null!;
    [Authored] private ProgressLostWarning _progressLostWarning = null!;

    private bool _isExitRegisterOnce;

    protected override void OnWake()
    {
        base.OnWake();
        _exitButton.Clicked += OnExitPressed;
        _closeButton.Clicked += OnClosePressed;
    }

    protected override void OnEnable() => _isExitRegisterOnce = false;

    protected override void OnDisable()
    {
        SceneObject.GetComponent<AnalyticsStepTimeGetter>()?.Clear();
        SceneObject.GetComponent<AnalyticsTapInfoGetter>()?.Clear();
    }

    protected override void OnDestroy() => Report("unknown");

    /// <summary>Any other press only brings the next warning.</summary>
    private void OnExitPressed()
    {
        if (_progressLostWarning.WasAllProgressLostShowed)
            Report("exit");
    }

    private void OnClosePressed() => Report("close");

    private void Report(string exit)
    {
        if (_isExitRegisterOnce)
            return;
        _isExitRegisterOnce = true;
        _reporter.Report(new OnLevelExitDlgSignal(), exit, SceneObject, nameof(LevelExitAnalyticsComponent));
    }
}
