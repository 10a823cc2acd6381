/*
 * Builds the window that explains the streak, and holds a view for testers and a component for
 * analytics. One part creates a reward object for each stage and calls its Init, which fills in
 * the badge, the bonuses and the hint. Bar and bubble subscribe to CurrentWinStreakStage, so they
 * are right at the start and after each change. The testers' view moves the stage through the
 * module, and the analytics component reports the first way out of the window.
 */
using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Cheats;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Gui;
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
        // Only the width changes; the height stays as authored.
        _rewardsContainer.SizeDelta = _rewardsContainer.SizeDelta with { X = _wightRewardsContainerWithoutMegaPinwheel };
        _instantiator.Create(_rewards, _rewardsContainer.SceneObject);
        _infoButton.SetActive(_winStreak.WasMegaPinwheelTutorialShown, "there is no second reward yet");
    }
}

/// <summary>The stages side by side, and how far along them the player is.</summary>
public sealed class WinStreakInfoPartWithoutMegaPinwheel : FrameworkBehaviour<WinStreakModule>
{
    [Inject] private WinStreakModule _winStreak = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private HorizontalProgressBar _horizontalProgressBar = null!;
    [Authored] private Transform _rewardsContainer = null!;
    [Authored] private WinStreakInfoRewardObject _rewardObject = null!;

    protected override void OnStart()
    {
        var stages = _winStreak.MaxWinStreakProgress();
        // With 3 stages this makes objects for 1, 2 and 3. None stands for 0, where there is no
        // row of wins.
        for (var stage = 1; stage <= stages; stage++)
            _instantiator.Create(_rewardObject, _rewardsContainer.SceneObject).Init(stage);
        // Subscribing gives the current stage at once, so this also draws the bar for the first
        // time. AddTo ends the subscription together with this part.
        _winStreak.CurrentWinStreakStage.Subscribe(stage => _horizontalProgressBar.Init(new ProgressBarData(stages, stage))).AddTo(this);
    }
}

/// <summary>A stage with its badge and the bonuses that it brings. The one that the player has reached is marked.</summary>
public sealed class WinStreakInfoRewardObject : FrameworkBehaviour<WinStreakModule>
{
    [Inject] private WinStreakModule _winStreak = null!;
    [Inject] private WinStreakResourceProvider _resources = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private Text _wins = null!;

    /// <summary>The badge.</summary>
    [Authored] private Image _rewardIcon = null!;
    [Authored] private List<TotemSpriteByStage> _totemSpritesByStage = [];
    [Authored] private Transform _bonuses = null!;
    [Authored] private WinStreakInfoBonusItem _rewardItem = null!;
    [Authored] private SceneObject _activeBubble = null!;
    [Authored] private WinStreakRewardBubbleHint _hint = null!;

    /// <summary>
    /// Call it once for each object: it adds bonus items and a subscription, and removes none from
    /// an earlier call.
    /// </summary>
    public void Init(int stage)
    {
        _hint.Stage = stage;
        // The last stage stays.
        _wins.Value = stage == _winStreak.MaxWinStreakProgress() ? $"{stage}+" : $"{stage}";
        _rewardIcon.Sprite = GetTotemSpriteByStage(stage);
        foreach (var icon in _resources.GetActiveBonusIconsByStage(stage))
            _instantiator.Create(_rewardItem, _bonuses.SceneObject).Init(icon);
        // At stage 0 no object matches, so no bubble is lit. The module caps the stage at the last
        // one, so the last object stays marked through further wins.
        _winStreak.CurrentWinStreakStage.Subscribe(reached => _activeBubble.SetActive(reached == stage, "another stage is reached")).AddTo(this);
    }

    /// <summary>
    /// A stage without an entry is logged and leaves the badge with no sprite. An entry whose
    /// sprite is unset gives null as well, but without a log.
    /// </summary>
    private Sprite? GetTotemSpriteByStage(int stage)
    {
        if (_totemSpritesByStage.Find(totem => totem.Stage == stage) is { } totem)
            return totem.TotemPrite;
        Log.Exception(new KeyNotFoundException($"#WinStreakInfoRewardObject# Cannot get totem sprite for stage {stage}!"));
        return null;
    }
}

public sealed record TotemSpriteByStage
{
    public int Stage { get; init; }

    public Sprite? TotemPrite { get; init; }
}

/// <summary>One of the bonuses of a stage.</summary>
public sealed class WinStreakInfoBonusItem : Component
{
    [Authored] private Image _image = null!;

    public void Init(Sprite icon) => _image.Sprite = icon;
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
            // A copy for this pass of the loop. The lambda would otherwise share i with the other
            // buttons and see its final value, the count.
            var progress = i + 1;
            // With 3 as the last stage, the buttons at index 0 to 2 stay and those from index 3 on
            // are hidden.
            _stageButtons[i].SceneObject.SetActive(progress <= _winStreak.MaxWinStreakProgress(), "there are fewer stages");
            _stageButtons[i].Clicked += () => OnStageButtonClick(progress);
        }
    }

    /// <summary>
    /// Goes by wins and losses, which leave the icon something to animate; SetWinStreakStage alone
    /// would not start that.
    /// </summary>
    private void OnStageButtonClick(int progress) => _winStreak.ChangeWinStreakProgression(progress);
}

/// <summary>Tells once how the window was left.</summary>
public sealed class WinStreakInfoWindowAnalyticsComponent : FrameworkBehaviour<SignalBus>, IDataConsumer
{
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private Button _closeButton = null!;
    [Authored] private Button _playButton = null!;

    /// <summary>
    /// Comes from the data that WinStreakModule.ShowWindow passes along; empty if there is none.
    /// </summary>
    private string _from = "";
    /// <summary>
    /// Set by the first exit, so that the OnDestroy which follows does not report the same visit
    /// again.
    /// </summary>
    private bool _isExitRegisterOnce;

    public void SetData(IDataProvider? dataProvider) => _from = dataProvider?.GetData<string>() ?? "";

    protected override void OnWake()
    {
        base.OnWake();
        _closeButton.Clicked += () => RegisterExit("close");
        _playButton.Clicked += () => RegisterExit("complete");
        SceneObject.RequireComponent<OuterTapFocus>().OnOuterTapClosed += () => RegisterExit("outside");
    }

    /// <summary>
    /// Catches a window that went away without a button or an outer tap. After a known exit it does
    /// nothing.
    /// </summary>
    protected override void OnDestroy() => RegisterExit("unknown");

    private void RegisterExit(string exit)
    {
        // Without a container there may be no signal bus to fire on.
        if (_isExitRegisterOnce || Container is null)
            return;
        _isExitRegisterOnce = true;
        _signalBus.Fire(new DlgWinStreakSignal(_from, WindowVisit.Take(SceneObject).StepTime, exit));
    }
}
