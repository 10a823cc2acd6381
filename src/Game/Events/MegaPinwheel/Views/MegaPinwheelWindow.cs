using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Cheats;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui;
using R3;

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

    protected override void OnStart() => this.Watch(_ => _megaPinwheel.CurrentStage).Subscribe(Show).AddTo(this);

    private void Show(int stage)
    {
        _progressBar.Init(new ProgressBarData(_megaPinwheel.MaxStage, stage));
        var missing = _megaPinwheel.MaxStage - stage;
        _descriptionText.Value = missing > 0 ? _localization.Format(_inactiveMPWTextLocalKey, missing) : _localization.GetText(_activeMPWTextLocalKey);
    }
}

/// <summary>Lets testers choose the stage.</summary>
public sealed class MegaPinwheelCheatsView : CheatComponent<MegaPinwheelModule>
{
    [Inject] private MegaPinwheelModule _megaPinwheel = null!;

    /// <summary>For the first stage and those after it.</summary>
    [Authored] private List<Button> _stageButtons = [];

    protected override void OnStart()
    {
        foreach (var (place, button) in _stageButtons.Index())
        {
            button.SceneObject.SetActive(place < _megaPinwheel.MaxStage, "there are fewer stages");
            button.Clicked += () => _megaPinwheel.SetStage(place + 1);
        }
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

/// <summary>Tells once how the window was left. A press while it goes is none.</summary>
public sealed class MegaPinwheelAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private Button _closeButton = null!;
    [Authored] private Button _playButton = null!;

    private bool _isExitRegistered;

    protected override void OnStart()
    {
        _closeButton.Clicked += () => RegisterExit("close");
        _playButton.Clicked += () => RegisterExit("complete");
        SceneObject.GetComponent<OuterTapFocus>()?.OnOuterTapClosed += () => RegisterExit("outside");
    }

    protected override void OnDestroy() => RegisterExit("unknown");

    private void RegisterExit(string exit)
    {
        if (_isExitRegistered)
            return;
        _isExitRegistered = true;
        _signalBus.Fire(new DlgSuperColorOrbSignal(exit, WindowVisit.Take(SceneObject).StepTime));
    }
}
