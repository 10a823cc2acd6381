/*
 * Switches the shell in its slot when the base logic comes back, and changes the base rules once
 * two moves or fewer are left.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Opens or closes its shell after each move. In the last moves none closes any more, so that all can still be reached.</summary>
public sealed class ComeBackShellStateSwitcher : BaseComeBackLogic
{
    private const int LAST_BUT_ONE_MOVE = 2;

    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    private UskoShell? _shell;

    protected override bool IsComeBackAllowed =>
        _shell is not null && base.IsComeBackAllowed && (MovesLeft > LAST_BUT_ONE_MOVE || !IsCoveredByBlockComeBackContent);

    /// <summary>
    /// With 3 moves left the base decides. With 2 or fewer an open or missing shell blocks and a
    /// closed one does not.
    /// </summary>
    protected override bool IsComeBackBlockedOnPlayerMoveStart =>
        MovesLeft > LAST_BUT_ONE_MOVE ? base.IsComeBackBlockedOnPlayerMoveStart : _shell?.IsTurnedOn != false;

    /// <summary>
    /// Without a session this is 0, which falls under the rules of the last moves.
    /// </summary>
    private int MovesLeft => _sessionInfoModule.CurrentSessionInfo?.CurrentMoves.Value ?? 0;

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
        base.OnContentSetupByContentInfoFinished(slot, info);
        _shell = SlotContent as UskoShell;
        if (_shell is null)
            Log.Exception(new InvalidOperationException(
                "#OnPlayerMoveShellStateSwitcher# Unable to use OnPlayerMoveShellStateSwitcher with not UskoShell content"));
    }

    /// <summary>
    /// Needs a shell, and IsComeBackAllowed is false without one.
    /// </summary>
    protected override void OnComeBack() => _shell!.SwitchState();
}
