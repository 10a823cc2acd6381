using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Moves its belt after each move of the player.</summary>
public sealed class ComeBackConveyorMover : BaseComeBackLogic
{
    private UskoConveyor? _conveyor;

    protected override bool IsComeBackAllowed => _conveyor is not null && base.IsComeBackAllowed;

    protected override bool IsComeBackAllowedByDamage => _conveyor!.IsUntouched;

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
        base.OnContentSetupByContentInfoFinished(slot, info);
        _conveyor = SlotContent as UskoConveyor;
        if (_conveyor is null)
            Log.Error("#ComeBackConveyorMover# Unable to use ComeBackConveyorMover with not UskoConveyor content");
    }

    protected override void OnComeBack()
    {
        if (SceneObject.IsActive)
            StartRoutine(MoveAfterThisMoment());
        else
            NeedComeBack = true;
    }

    /// <summary>A match hits the cells beside it one by one, and an empty one is done with its hit before the next gets its own.</summary>
    private IEnumerator MoveAfterThisMoment()
    {
        yield return null;
        if (IsComeBackAllowed)
            _conveyor!.Move();
        else
            NeedComeBack = true;
    }
}
