/*
 * Shows the streak's icon and bar as the player last saw them, then moves both to the present
 * stage. Initialize has to come first: it keeps the parent's view state and draws the old picture
 * through UpdateView. The move starts from PlayReplenishAnimation after a win, from OnUpdate once
 * the lesson has made the streak active, or from the module's mega pinwheel event. Each of the
 * three resets the module's ProgressBarAnimationData, so that a change is shown once.
 */
using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui;
using Orvat.HollinOfUsko.Gui.Impl;
using R3;

namespace Orvat.HollinOfUsko.WinStreak.Impl;

/// <summary>The streak beside the window from which levels start: its badge, its bar, and how both have changed since they were last seen.</summary>
public class BaseWinstreakLevelStartView : FrameworkBehaviour<WinStreakModule>, ILevelStartIcon, IActionRelated
{
    [Inject] private WinStreakModule _winStreak = null!;

    [Authored] private Button _button = null!;
    [Authored] private List<IconByWinStreakStage> _winStreakIcons = [];
    [Authored] private ITweenSequenceData _iconCenterShowTween = null!;
    [Authored] private ITweenSequenceData _iconCenterHideTween = null!;
    [Authored] private ITweenSequenceData _iconBottomShowTween = null!;
    [Authored] private ITweenSequenceData _iconBottomHideTween = null!;
    [Authored] private List<SceneObject> _progressBarPartsWithMegaPinwheel = [];
    /// <summary>
    /// Without it the parts appear at once.
    /// </summary>
    [Authored] private ITweenSequenceData? _progressBarPartsShowTween = null;

    /// <summary>Seen while there is something to lose.</summary>
    [Authored] private SceneObject _viewIdleEffect = null!;
    [Authored] private BaseProgressBar _progressBar = null!;

    /// <summary>Says once that a row of wins has ended, and how the next begins.</summary>
    [Authored] private BubbleHint _overHint = null!;

    /// <summary>
    /// The tweens of the last icon change, kept so that OnDestroy can stop them.
    /// </summary>
    private readonly List<ITweenSequence> _iconTweens = [];
    private ReadOnlyReactiveProperty<ViewState>? _parentViewState;
    private string _from = "";
    /// <summary>
    /// True from Initialize until the lesson has made the streak active. Meanwhile OnUpdate watches
    /// for that moment, and the callback of the bar leaves the icon alone.
    /// </summary>
    private bool _isIconWillChangeInTutorial;

    public string Id => "win_streak";

    /// <summary>By which its lesson finds it.</summary>
    public string ActionType => Id;

    private int Stage => _winStreak.CurrentWinStreakStage.CurrentValue;

    /// <summary>Nothing waits on the board before the lesson.</summary>
    private int ShownStage => !_winStreak.WasTutorialShown ? 0 : _winStreak.ProgressBarAnimationData is { HasProgress: true, PreviousWinStreakStage: var previous } ? previous : Stage;

    public void Initialize(string from, ReadOnlyReactiveProperty<ViewState> parentViewState)
    {
        _from = from;
        _parentViewState = parentViewState;
        _progressBar.Init(_winStreak.MaxWinStreakProgress());
        _isIconWillChangeInTutorial = !_winStreak.IsActive;
        _button.Clicked += ShowWindow;
        _winStreak.OnNeedShowEnableMegaPinWheelAnimation += ShowEnableMegaPinwheel;
        UpdateView();
        _viewIdleEffect.SetActive(_winStreak.IsActive && Stage != 0, "there is no row of wins");
        // The subscription gives the current state first, so a parent that is already visible is
        // enough; otherwise it waits for the first Visible. The flag falls only in TellEnd, so an
        // end that nobody saw is kept for the next view.
        if (_winStreak.IsEndUntold)
            parentViewState.Where(static state => state == ViewState.Visible).Take(1).Subscribe(_ => TellEnd()).AddTo(this);
    }

    public bool NeedShowReplenishAnimation() => _winStreak is { IsActive: true, ProgressBarAnimationData.HasProgress: true };

    /// <summary>
    /// After a win from stage 2 to 3 the data is (2, 2): the bar runs from 2 to 3, and then the
    /// icon of 2 gives way to that of 3.
    /// </summary>
    public void PlayReplenishAnimation()
    {
        if (!NeedShowReplenishAnimation())
            return;
        ShowBarOnceWinsCount();
        // Taken before the reset below, which puts -1 in place of both numbers.
        var (progress, stage) = _winStreak.ProgressBarAnimationData;
        ShowProgress(progress, stage);
        _winStreak.ResetProgressBarAnimationData();
    }

    /// <summary>
    /// Shows the mega pinwheel's parts of the bar, sets the bar up afresh and puts it at the
    /// present stage without a run.
    /// </summary>
    public void ActivateMegaPinwheelProgressBar(bool withShowTween)
    {
        foreach (var part in _progressBarPartsWithMegaPinwheel)
        {
            part.SetActive(true);
            if (withShowTween)
                _progressBarPartsShowTween?.CreateTweenSequence(part.Transform).Play(0);
        }
        _progressBar.Init(_winStreak.MaxWinStreakProgress());
        _progressBar.ForceSetProgress(Stage);
    }

    protected override void OnEnable()
    {
        // Before Initialize there is nothing to draw yet, and Initialize draws for itself.
        if (_parentViewState is not null)
            UpdateView();
    }

    /// <summary>
    /// The module raises no event when the lesson is marked as shown, so IsActive is asked on each
    /// update.
    /// </summary>
    protected override void OnUpdate()
    {
        if (!_isIconWillChangeInTutorial || !_winStreak.IsActive)
            return;
        // Has to fall before ShowProgress, whose callback changes the icon only while this is
        // false.
        _isIconWillChangeInTutorial = false;
        ShowBarOnceWinsCount();
        ShowProgress(0, 0);
        _winStreak.ResetProgressBarAnimationData();
    }

    protected override void OnDestroy()
    {
        _button.Clicked -= ShowWindow;
        // Without a container _winStreak may not have been injected, and reading it would fail.
        if (Container is not null)
            _winStreak.OnNeedShowEnableMegaPinWheelAnimation -= ShowEnableMegaPinwheel;
        _iconTweens.ForEach(tween => tween.Stop());
    }

    private void ShowWindow()
    {
        // A click counts only while the parent is visible. The module in turn opens nothing until
        // the streak is active.
        if (_parentViewState?.CurrentValue == ViewState.Visible)
            _winStreak.ShowWinStreakWindow(_from);
    }

    private void TellEnd()
    {
        _winStreak.IsEndUntold = false;
        _overHint.ShowBubbleHintManually();
    }

    /// <summary>Before that it would look like a plate without words.</summary>
    private void ShowBarOnceWinsCount() => _progressBar.SceneObject.SetActive(_winStreak.IsActive, "no win counts yet");

    /// <summary>
    /// Draws without movement what was seen last. With a win from 2 to 3 still unshown, the bar
    /// stands at 2 and the icon is that of 2. With nothing pending both stand at Stage, or at 0
    /// before the lesson.
    /// </summary>
    private void UpdateView()
    {
        ShowBarOnceWinsCount();
        var data = _winStreak.ProgressBarAnimationData;
        _progressBar.ForceSetProgress(data.HasProgress ? data.PreviousWinStreakProgress : _winStreak.IsActive ? Stage : 0);
        _progressBarPartsWithMegaPinwheel.ForEach(part => part.SetActive(_winStreak.IsMegaPinwheelEnabled, "the wheel is not full"));
        _winStreakIcons.ForEach(icon => icon.IconTransform.SceneObject.SetActive(icon.Stage == ShownStage, "another stage is shown"));
    }

    /// <summary>
    /// Runs the bar to the present stage and then changes the icon. The callback reads Stage anew,
    /// so the icon follows a stage that moved while the bar ran, and it does nothing once the view
    /// is destroyed.
    /// </summary>
    private void ShowProgress(int previousProgress, int previousStage)
    {
        if (_progressBar is { IsRunning: true })
            _progressBar.SetProgress(Stage, previousProgress, () =>
            {
                if (!_isIconWillChangeInTutorial && !IsDestroyed)
                    ChangeIcon(previousStage, Stage);
            });
    }

    private void ShowEnableMegaPinwheel()
    {
        // Read before the reset: with 2 pending and Stage at 3 this gives 2. Afterwards it would
        // give 3, and ChangeIcon would find nothing to change.
        var previous = ShownStage;
        _winStreak.ResetProgressBarAnimationData();
        ChangeIcon(previous, Stage);
        ActivateMegaPinwheelProgressBar(true);
    }

    /// <summary>
    /// Hides one icon while the other comes. If either stage has no entry, FindIcon logs it and the
    /// other half still plays.
    /// </summary>
    private void ChangeIcon(int previousStage, int stage)
    {
        if (previousStage == stage)
            return;
        var (previous, current) = (FindIcon(previousStage), FindIcon(stage));
        _iconTweens.Clear();
        if (previous is not null)
        {
            // The old icon is switched off only at the end of its tween, or it would vanish before
            // the tween could be seen.
            _iconTweens.Add(_iconCenterHideTween.CreateTweenSequence(previous.IconTransformCenter)
                .OnComplete(() => previous.IconTransform.SceneObject.SetActive(false, "another stage is shown")));
            _iconTweens.Add(_iconBottomHideTween.CreateTweenSequence(previous.IconTransformBottom));
        }
        if (current is not null)
        {
            current.IconTransform.SceneObject.SetActive(true);
            // The parts start unseen, so that the new icon does not stand there in full before its
            // show tweens take over. A part without a CanvasGroup stays as it is.
            foreach (var part in new[] { current.IconTransformCenter, current.IconTransformBottom })
                if (part.SceneObject.GetComponent<CanvasGroup>() is { } group)
                    group.Alpha = 0;
            _iconTweens.Add(_iconCenterShowTween.CreateTweenSequence(current.IconTransformCenter));
            _iconTweens.Add(_iconBottomShowTween.CreateTweenSequence(current.IconTransformBottom));
        }
        if (stage != 0)
            _viewIdleEffect.SetActive(true);
        _iconTweens.ForEach(tween => tween.Play(0));
    }

    private IconByWinStreakStage? FindIcon(int stage)
    {
        var icon = _winStreakIcons.Find(icon => icon.Stage == stage);
        if (icon is null)
            Log.Exception(new ArgumentException($"Cannot find icon for win streak stage {stage}"));
        return icon;
    }

    /// <summary>
    /// Ties a stage to its icon. Stage 0 needs an entry too, since a change from 0 to 1 looks it
    /// up. Keep one entry for a stage: UpdateView shows all that match, but FindIcon takes the
    /// first.
    /// </summary>
    public sealed record IconByWinStreakStage
    {
        public int Stage { get; init; }

        public Transform IconTransform { get; init; } = null!;

        public Transform IconTransformCenter { get; init; } = null!;

        public Transform IconTransformBottom { get; init; } = null!;
    }
}
