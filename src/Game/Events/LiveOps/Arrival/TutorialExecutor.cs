using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Tutorials;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Lets features explain themselves when the screen is calm, one at a visit.</summary>
public sealed class TutorialExecutor : BaseLiveOpsEventExecutor
{
    [Inject] private List<ILiveOpsTutorial> _tutorials = [];
    [Inject] private ILiveOpsActionLauncher _liveOpsActionLauncher = null!;
    [Inject] private ITutorial _tutorial = null!;
    [Inject] private IInput _input = null!;
    [Inject] private IScenes _scenes = null!;
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private CutScenesResourcesProvider _cutScenesResources = null!;
    [Inject] private ActionsPanels _actionsPanels = null!;
    [Inject(Optional = true)] private ICityQuestGiverCameraFocusGate? _questGiverCameraFocusGate = null;
    [Inject] private IViewStack _viewStack = null!;
    [Inject(Optional = true)] private HudController? _hudController = null;

    public override bool IsInputController => true;

    public override bool NeedExecute() => !_cutScenesResources.IsTutorialBlocked && _tutorial.HasRoomForLesson && DueTutorials.Any();

    private bool IsPlayerAsked => _cutScenes.IsPlaying || !IsMainView(_viewStack.CurrentGuiItem.CurrentValue);

    /// <summary>Lessons point at buttons, which must be back in their places.</summary>
    private bool IsHomeMoving =>
        _scenes.IsLoading || _questGiverCameraFocusGate is { IsQuestGiverCameraFocusActive: true } || _actionsPanels.IsAnyExpanding() || _hudController is { Hud.IsHudUpdating: true };

    private IEnumerable<ILiveOpsTutorial> DueTutorials => _liveOpsActionLauncher.GetActionsOfType<ILiveOpsTutorial>().Concat(_tutorials)
        .Where(tutorial => tutorial.IsTutorialDue && (IsLevelStart ? tutorial.HasLessonBeforeLevel : tutorial.HasLessonAtHome));

    public override async ValueTask ExecuteAsync(LiveOpsEventExecutionData executionData, CancellationToken cancellation)
    {
        await WaitUntilCalm(cancellation);
        if (IsLevelStart)
        {
            // The last press before touches began to wait may have closed the window.
            await Wait.NextUpdate(cancellation);
            await WaitMainWindowVisibleAsync(cancellation);
        }
        _input.EnableInput();
        if (DueTutorials.OrderBy(tutorial => tutorial.CanWait).FirstOrDefault() is { } due)
            await due.ShowTutorial().WaitAsync(cancellation);
        // A lesson may have led into a window, and what comes next must not open before it.
        await WaitMainWindowVisibleAsync(cancellation);
    }

    /// <summary>Touches wait as well, so that nothing opens before the lesson. Whoever is asked something meanwhile can answer.</summary>
    private async ValueTask WaitUntilCalm(CancellationToken cancellation)
    {
        var isAsked = false;
        while (IsPlayerAsked || IsHomeMoving)
        {
            if (isAsked != IsPlayerAsked)
                _input.SetInputEnabled(isAsked = !isAsked);
            await Wait.NextUpdate(cancellation);
        }
    }
}

/// <summary>Something that a feature explains once, mostly at home. A running action may be one itself; what stays binds a service for it.</summary>
public interface ILiveOpsTutorial
{
    bool IsTutorialDue { get; }

    /// <summary>Whether another visit will do as well, as it does for what stays.</summary>
    bool CanWait => false;

    bool HasLessonAtHome => true;

    /// <summary>Whether it explains itself to who stands before a level, beside the window there.</summary>
    bool HasLessonBeforeLevel => false;

    /// <summary>Ends with the lesson, whatever ends that.</summary>
    Task ShowTutorial();
}
