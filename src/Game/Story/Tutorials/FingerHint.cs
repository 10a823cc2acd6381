using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Tutorials.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>
/// A finger that shows the player what to do with something: tap it, tap it twice, or swap it. It stands where the <see cref="ObjectHint"/> beside it points,
/// and without one on a slot of the field.
/// </summary>
public sealed class FingerHint : Component
{
    [Inject(Optional = true)] private Slots? _slots = null;

    [Authored] private HintType _hintType = HintType.Swap;
    [Authored] private Int2 _localPosition = default;

    /// <summary>Has an <see cref="Animator"/> with a trigger for each hint.</summary>
    [Authored] private SceneObject _fingerTemplate = null!;

    /// <summary>Whether the finger belongs to the scene rather than to the hint.</summary>
    [Authored] private bool _spawnToWorld = true;
    [Authored] private Vector3 _positionOffset = new(-0.49f, 0.67f, 0);
    [Authored] private Vector3 _rotation = Vector3.Zero;
    [Authored] private Direction _moveDirection = Direction.Up;
    [Authored] private Delay _deleyBetweenTap = Delay.Long;

    public enum HintType
    {
        Swap = 0,
        Tap = 1,
        DoubleTap = 2,
    }

    public enum Direction
    {
        Up = 0,
        Right = 1,
        Down = 2,
        Left = 3,
    }

    public enum Delay
    {
        Long = 0,
        Short = 1,
    }

    protected override void OnStart()
    {
        var hasPointer = SceneObject.TryGetComponent<ObjectHint>(out _);
        var finger = _fingerTemplate.Create(_spawnToWorld && !hasPointer ? null : SceneObject);
        if (!hasPointer)
        {
            finger.Transform.Position = FindPlace();
            finger.Transform.Rotation = _rotation;
        }
        var animator = finger.RequireComponent<Animator>();
        switch (_hintType)
        {
            case HintType.DoubleTap:
                animator.SetTrigger("DOUBLETAP");
                break;
            case HintType.Tap:
                animator.SetTrigger("TAP");
                animator.Set("Delay", (int)_deleyBetweenTap);
                break;
            default:
                animator.SetTrigger("SWAP");
                animator.Set("Direction", (int)_moveDirection);
                break;
        }
    }

    private Vector3 FindPlace()
    {
        if (_slots?.TryGetSlot(_localPosition, out var slot) == true)
            return slot.Transform.Position + _positionOffset;
        Log.Error($"Slot with position {_localPosition} is null");
        return Vector3.Zero;
    }
}
