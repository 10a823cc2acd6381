using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.MegaPinWheelModule.Impl;

/// <summary>Says how many wins are missing, or that the stronger ball is there.</summary>
public sealed class MegaPinwheelWindow : FrameworkBehaviour<MegaPinwheelModule>
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private MegaPinwheelModule _megaPinwheel = null!;

    [Authored] private BaseProgressBar _progressBar = null!;
    [Authored] private Text _descriptionText = null!;
    [Authored] private string _inactiveMPWTextLocalKey = "";
    [Authored] private string _activeMPWTextLocalKey = "";

    protected override void OnStart()
    {
        _progressBar.Init(new ProgressBarData(_megaPinwheel.MaxStage, _megaPinwheel.CurrentStage));
        var missing = _megaPinwheel.MaxStage - _megaPinwheel.CurrentStage;
        _descriptionText.Value = missing > 0 ? _localization.Format(_inactiveMPWTextLocalKey, missing) : _localization.GetText(_activeMPWTextLocalKey);
    }
}

/// <summary>Leads there from where the wheel is only spoken of.</summary>
public sealed class MegaPinwheelInfoButton : FrameworkBehaviour<MegaPinwheelModule>
{
    [Inject] private MegaPinwheelModule _megaPinwheel = null!;

    [Authored] private Button _button = null!;
    [Authored] private string _from = "";

    protected override void OnStart() => _button.Clicked += () => _megaPinwheel.ShowWindow(_from).Forget();
}

/// <summary>Tells once how the window was left.</summary>
public sealed class MegaPinwheelAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private Button _closeButton = null!;
    [Authored] private Button _playButton = null!;

    private string _exit = "unknown";

    protected override void OnStart()
    {
        _closeButton.Clicked += () => _exit = "close";
        _playButton.Clicked += () => _exit = "complete";
        SceneObject.GetComponent<OuterTapFocus>()?.OnOuterTapClosed += () => _exit = "outside";
    }

    protected override void OnDestroy() => _signalBus.Fire(new DlgSuperColorOrbSignal(_exit, WindowVisit.Take(SceneObject).StepTime));
}
