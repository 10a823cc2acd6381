using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Reports once how the player answered whether to leave the level.</summary>
public sealed class LevelExitAnalyticsComponent : FrameworkBehaviour<LevelDlgReporter>
{
    [Inject] private LevelDlgReporter _reporter = null!;
    [Inject] private Match3SceneSubmodule _scene = null!;

    [Authored] private Button _closeButton = null!;

    private bool _isExitRegisterOnce;

    protected override void OnWake()
    {
        base.OnWake();
        _scene.OnExitLevel += OnExitLevel;
        _closeButton.Clicked += OnClosePressed;
    }

    /// <summary>Not when it goes: whatever closes it is told of after that.</summary>
    protected override void OnEnable()
    {
        _isExitRegisterOnce = false;
        WindowVisit.Take(SceneObject);
    }

    protected override void OnDestroy()
    {
        _scene?.OnExitLevel -= OnExitLevel;
        Report("unknown");
    }

    private void OnExitLevel() => Report("exit");

    private void OnClosePressed() => Report("close");

    private void Report(string exit)
    {
        if (_isExitRegisterOnce)
            return;
        _isExitRegisterOnce = true;
        _reporter.Report(new OnLevelExitDlgSignal(), exit, SceneObject, nameof(LevelExitAnalyticsComponent));
    }
}
