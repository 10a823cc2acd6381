using Engine.Reactive;
using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gui.Impl;
using R3;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>Points at something, and stays with it when it moves. What it points at may lie on another canvas, or in the world.</summary>
public class ObjectHint : Component
{
    /// <summary>Instead of the usual one where the target lies left of the middle, so that a hand stays on the screen.</summary>
    [Authored] private float? _rotationAtLeft = null;

    /// <summary>At the middle of an element of the interface, wherever that is hung up.</summary>
    [Authored] private bool _pointsAtMiddle = false;

    private Transform? _target;
    private IDisposable? _targetDisp;

    /// <summary>The one that sees the target; none to find it by itself.</summary>
    public Camera? Camera { get; set; }

    public Transform? Target
    {
        get => _target;
        set
        {
            if (_target == value)
                return;
            _target = value;
            Follow();
        }
    }

    /// <summary>In degrees.</summary>
    public Vector3 Rotation { get; set; }

    public Vector3 Scale { get; set; } = Vector3.One;

    /// <summary>From the target, in the units of the parent.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>Whether the canvas lies over the screen rather than before a camera.</summary>
    public bool IsOverlay { get; set; }

    public void UpdatePosition()
    {
        if (SceneObject.Parent?.Transform is not RectTransform parent || _target.OrNone() is not { } target)
            return;
        var camera = Camera.OrNone() ?? (target is RectTransform ? target.SceneObject.GetComponentInParents<Canvas>()?.ViewCamera : null);
        var place = FigureTools.WorldPointToLocal(parent, FindPlace(target), camera, IsOverlay);
        Transform.LocalPosition = new Vector3(place.X + Offset.X, place.Y + Offset.Y, 0);
        Transform.LocalRotation = place.X < 0 && _rotationAtLeft is { } angle ? new Vector3(0, 0, angle) : Rotation;
        Transform.LocalScale = Scale;
    }

    protected override void OnStart() => Follow();

    protected override void OnDestroy() => _targetDisp?.Dispose();

    private Vector3 FindPlace(Transform target) =>
        _pointsAtMiddle && target is RectTransform element ? element.LocalToWorld(new Vector3(element.Rect.Center, 0)) : target.Position;

    private void Follow()
    {
        _targetDisp?.Dispose();
        _targetDisp = _target?.Watch(target => target.IsDestroyed ? default : target.Position).Subscribe(_ => UpdatePosition());
    }
}

/// <summary>A pointer that comes and goes by the view beside it.</summary>
public sealed class TweenedObjectHint : ObjectHint
{
    public IInitializableView View { get; private set; } = null!;

    protected override void OnWake()
    {
        View = SceneObject.RequireComponent<IInitializableView>();
        View.Init(ViewState.Invisible);
    }
}
