/*
 * Switches the HUD controller on and off and gives it fixed states as the level runs. It starts
 * switched off with the initial state, is switched on when the HUD is shown or the leaderboard
 * opens, and is switched off by a restart. Reaching the targets and leaving the level each set a
 * state by manual control.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Decides about the HUD beside it while a level comes and goes. In between it follows the windows.</summary>
public sealed class M3HudCustomBehaviourController : FrameworkBehaviour<IMatch3Module>
{
    [Inject] private BaseMatch3SceneSubmodule _match3SceneModule = null!;
    [Inject] private IMatch3Module _match3Module = null!;

    [Authored] private HudState _initialHudState = null!;
    [Authored] private HudState _finalBlastHudState = null!;
    [Authored] private HudState _completeHudState = null!;
    [Authored] private HudController _hudController = null!;

    protected override void OnWake()
    {
        base.OnWake();
        // Switched off before the initial state is forced, so that the controller doesn't work
        // against that state while the level is still being set up.
        _hudController.Enabled = false;
        _hudController.Hud.ApplyStateForce(_initialHudState);
        _match3SceneModule.OnAllTargetsIsReached += ShowForFinalBlast;
        _match3SceneModule.OnExitLevel += ShowForEnd;
        _match3SceneModule.OnShowHud += FollowWindows;
        // After ShowForEnd has set its state, this window is a second occasion to switch the
        // controller on.
        _match3SceneModule.OnLeaderBoardWindowOpen += FollowWindows;
        _match3Module.OnRestartLevel += StopFollowing;
    }

    protected override void OnDestroy()
    {
        _match3SceneModule.OnAllTargetsIsReached -= ShowForFinalBlast;
        _match3SceneModule.OnExitLevel -= ShowForEnd;
        _match3SceneModule.OnShowHud -= FollowWindows;
        _match3SceneModule.OnLeaderBoardWindowOpen -= FollowWindows;
        _match3Module.OnRestartLevel -= StopFollowing;
    }

    private void ShowForFinalBlast() => _hudController.SetupManualControlHudState(_finalBlastHudState);

    private void ShowForEnd() => _hudController.SetupManualControlHudState(_completeHudState);

    private void FollowWindows() => _hudController.Enabled = true;

    /// <summary>
    /// Holds until the next OnShowHud or leaderboard window switches the controller on again.
    /// </summary>
    private void StopFollowing() => _hudController.Enabled = false;
}
