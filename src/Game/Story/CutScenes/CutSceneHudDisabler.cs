using Engine.Reactive;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.StoryPoints.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Lets the HUD make way for the cut scenes that play beside it.</summary>
public sealed class CutSceneHudDisabler : FrameworkBehaviour<StoryPointEventsModule>
{
    /// <summary>What follows a cut scene and wants the screen for itself. Whoever shows the last of them gives the HUD back.</summary>
    private static readonly StoryPointEventType[] KeepingTheHudAway =
    [
        StoryPointEventType.SHOW_CHAPTER_COMPLETE_DIALOG, StoryPointEventType.QUEST_START_CUTSCENE_SHOW,
        StoryPointEventType.SHOW_NEW_CHAPTER_DIALOG, StoryPointEventType.SHOW_NEW_CHAPTER_DIALOG_DELAYED,
    ];

    [Inject] private StoryPointEventsModule _storyPointEventsModule = null!;
    [Inject] private Hud _hud = null!;
    [Inject] private HudController _hudController = null!;

    [Authored] private HudState _hudState = null!;

    private ICutscenePlayer _cutscenePlayer = null!;

    protected override void OnStart()
    {
        _cutscenePlayer = GetComponent<ICutscenePlayer>()!;
        _cutscenePlayer.IsRunning.SkipWhile(isRunning => !isRunning).Subscribe(ChangeIsRunning).AddTo(this);
    }

    private void ChangeIsRunning(bool isRunning)
    {
        if (!_hudController.Exists())
            return;
        if (isRunning && !_cutscenePlayer.NeedLeaveHud)
        {
            _hudController.Enabled = false;
            _hud.ApplyState(_hudState).Forget();
        }
        else if (!Array.Exists(KeepingTheHudAway, _storyPointEventsModule.IsEventTypeInQueue))
        {
            _hudController.Enabled = true;
        }
    }
}
