using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Cheats;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Orvat.HollinOfUsko.WinStreak.Impl;

/// <summary>Says what each further win brings, and how far the player is.</summary>
public sealed class WinStreakInfoWindow : FrameworkBehaviour<WinStreakModule>
{
    [Inject] private WinStreakModule _winStreak = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private RectTransform _rewardsContainer = null!;
    [Authored] private SceneObject _rewards = null!;
    [Authored] private float _wightRewardsContainerWithoutMegaPinwheel = 0;

    /// <summary>Explains the second reward to those who know it.</summary>
    [Authored] private SceneObject _infoButton = null!;

    protected override void OnStart()
    {
        _rewardsContainer.SizeDelta = _rewardsContainer.SizeDelta with { X = _wightRewardsContainerWithoutMegaPinwheel };
        _instantiator.Create(_rewards, _rewardsContainer.SceneObject);
        _infoButton.SetActive(_winStreak.WasMegaPinwheelTutorialShown, "there is no second reward yet");
    }
}

/// <summary>A stage with the bonus that it brings. The one that the player has reached is marked.</summary>
public sealed class WinStreakInfoRewardObject : FrameworkBehaviour<WinStreakModule>
{
    [Inject] private WinStreakModule _winStreak = null!;
    [Inject] private WinStreakResourceProvider _resources = null!;

    [Authored] private int _stage = 0;
    [Authored] private Image _bonus = null!;
    [Authored] private SceneObject _mark = null!;

    protected override void OnStart()
    {
        _bonus.Sprite = _resources.GetActiveBonusIconsByStage(_stage).FirstOrDefault();
        _winStreak.CurrentWinStreakStage.Subscribe(stage => _mark.SetActive(stage == _stage, "another stage is reached")).AddTo(this);
    }
}

/// <summary>Lets testers choose the stage.</summary>
public sealed class WinStreakCheatsView : CheatComponent<WinStreakModule>
{
    [Inject] private WinStreakModule _winStreak = null!;

    /// <summary>For the first stage and those after it.</summary>
    [Authored] private List<Button> _stageButtons = [];

    protected override void OnStart()
    {
        for (var i = 0; i < _stageButtons.Count; i++)
        {
            var progress = i + 1;
            _stageButtons[i].SceneObject.SetActive(progress <= _winStreak.MaxWinStreakProgress(), "there are fewer stages");
            _stageButtons[i].Clicked += () => OnStageButtonClick(progress);
        }
    }

    private void OnStageButtonClick(int progress) => _winStreak.ChangeWinStreakProgression(progress);
}

/// <summary>Tells once how the window was left.</summary>
public sealed class WinStreakInfoWindowAnalyticsComponent : FrameworkBehaviour<SignalBus>, IDataConsumer
{
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private Button _closeButton = null!;
    [Authored] private Button _playButton = null!;

    private string _from = "";
    private bool _isExitRegisterOnce;

    public void SetData(IDataProvider? dataProvider) => _from = dataProvider?.GetData<string>() ?? "";

    protected override void OnWake()
    {
        base.OnWake();
        _closeButton.Clicked += () => RegisterExit("close");
        _playButton.Clicked += () => RegisterExit("complete");
        SceneObject.RequireComponent<OuterTapFocus>().OnOuterTapClosed += () => RegisterExit("outside");
    }

    protected override void OnDestroy() => RegisterExit("unknown");

    private void RegisterExit(string exit)
    {
        if (_isExitRegisterOnce || Container is null)
            return;
        _isExitRegisterOnce = true;
        _signalBus.Fire(new DlgWinStreakSignal(_from, WindowVisit.Take(SceneObject).StepTime, exit));
    }
}
