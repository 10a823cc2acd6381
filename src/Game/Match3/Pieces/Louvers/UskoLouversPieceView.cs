using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A part of one line of louvers.</summary>
public sealed class UskoLouversPieceView : Component
{
    [Authored] private SceneObject? _pieceShadow = null;
    [Authored] private SceneObject? _hitTweenTarget = null;
    [Authored] private ITweenSequenceData? _hitTween = null;

    /// <summary>Looked up when it is needed, because the field wakes only once it is built.</summary>
    public BaseSlotContentView View => field ??= SceneObject.RequireComponent<BaseSlotContentView>();

    public void SetShadowOffset(Vector3 offset) => _pieceShadow?.Transform.LocalPosition = offset;

    /// <summary>The shadow is drawn in together with the part.</summary>
    public void PlayShadowHitTween(float duration)
    {
        if (_hitTweenTarget is not null)
            _hitTween?.PlayFor(duration, _hitTweenTarget.Transform);
    }
}
