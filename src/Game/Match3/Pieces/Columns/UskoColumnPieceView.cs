using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>One slot's piece of a line.</summary>
public class UskoColumnPieceView : Component
{
    [Authored] private bool _needRotateToTailDirection = false;
    [Authored] private SceneObject? _pieceShadow = null;

    /// <summary>Looked up when it is needed, because the field wakes only once it is built.</summary>
    public BaseSlotContentView View => field ??= SceneObject.RequireComponent<BaseSlotContentView>();

    public bool NeedRotateToTailDirection => _needRotateToTailDirection;

    public Transform? PieceShadowTransform => _pieceShadow?.Transform;

    /// <summary>Answers whether the piece has a way to show it.</summary>
    public bool TryPlayHitAffect()
    {
        if (View is not SlotContentSkeletalViewWithHitAffectAnimation view)
            return false;
        view.OnViewHitAffect(null);
        return true;
    }

    public void SetShadowOffset(Vector3 offsetPosition) => PieceShadowTransform?.LocalPosition = offsetPosition;
}
