namespace Engine;

/// <summary>Where an object is: placement relative to its parent, and what follows from it in the world.</summary>
public class Transform : Component
{
    private Vector3 _position;
    private Vector3 _rotation;
    private Vector3 _scale = Vector3.One;
    private Matrix4x4 _world;
    private bool _isStale = true;

    [Authored]
    public Vector3 LocalPosition
    {
        get => _position;
        set
        {
            _position = value;
            OnLocalPositionSet();
            Invalidate();
        }
    }

    /// <summary>Turns about x, y and z in degrees; z is applied first, y last.</summary>
    [Authored]
    public Vector3 LocalRotation
    {
        get => _rotation;
        set
        {
            _rotation = value;
            Invalidate();
        }
    }

    [Authored]
    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            _scale = value;
            Invalidate();
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is { } parent ? parent.WorldToLocal(value) : value;
    }

    /// <summary>The turn about the z axis in the world, in degrees.</summary>
    public float Angle
    {
        get
        {
            ref readonly var world = ref World;
            return MathF.Atan2(world.M12, world.M11) * (180 / MathF.PI);
        }
        set => LocalRotation = _rotation with { Z = value - (Parent?.Angle ?? 0) };
    }

    /// <summary>The turns about x, y and z in the world, in degrees.</summary>
    public Vector3 Rotation
    {
        get => Parent?.WorldTurn is { IsIdentity: false } parent ? Turns.ToDegrees(Quaternion.Concatenate(Turns.FromDegrees(_rotation), parent)) : _rotation;
        set => LocalRotation = Parent?.WorldTurn is { IsIdentity: false } parent
            ? Turns.ToDegrees(Quaternion.Concatenate(Turns.FromDegrees(value), Quaternion.Inverse(parent)))
            : value;
    }

    /// <summary>The product of all scales up to the root, with its signs.</summary>
    public Vector3 WorldScale => Parent is { } parent ? parent.WorldScale * _scale : _scale;

    public Transform? Parent => SceneObject.Parent?.Transform;

    /// <summary>From local coordinates to the world's.</summary>
    public ref readonly Matrix4x4 World
    {
        get
        {
            if (_isStale)
                Recalculate();
            return ref _world;
        }
    }

    /// <summary>Grows with every change of the placement in the world, so that others can keep what they derived from it.</summary>
    public int Version { get; private set; }

    public Vector3 LocalToWorld(Vector3 point) => Vector3.Transform(point, World);

    public Vector3 WorldToLocal(Vector3 point) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    private Quaternion WorldTurn
    {
        get
        {
            var own = _rotation == Vector3.Zero ? Quaternion.Identity : Turns.FromDegrees(_rotation);
            return Parent is { } parent ? Quaternion.Concatenate(own, parent.WorldTurn) : own;
        }
    }

    internal void NotifyParentChanged()
    {
        OnParentChanged();
        Invalidate();
    }

    internal void NotifyOrderChanged() => OnParentChanged();

    internal (Vector3 Position, float Angle, Vector3 Scale) CaptureWorld() => (Position, Angle, WorldScale);

    internal void RestoreWorld((Vector3 Position, float Angle, Vector3 Scale) placement)
    {
        var parentScale = Parent?.WorldScale ?? Vector3.One;
        static float Divide(float value, float by) => by == 0 ? 0 : value / by;
        LocalScale = new Vector3(
            Divide(placement.Scale.X, parentScale.X),
            Divide(placement.Scale.Y, parentScale.Y),
            Divide(placement.Scale.Z, parentScale.Z));
        var turn = placement.Angle - (Parent?.Angle ?? 0);
        // Under a mirrored parent things turn the other way round, and what is mirrored itself has its x axis to the left.
        if (parentScale.X * parentScale.Y < 0)
            turn = -turn;
        LocalRotation = _rotation with { Z = _scale.X < 0 ? MathF.IEEERemainder(turn + 180, 360) : turn };
        Position = placement.Position;
    }

    internal void ResetLocal()
    {
        LocalPosition = Vector3.Zero;
        LocalRotation = Vector3.Zero;
        LocalScale = Vector3.One;
    }

    /// <summary>For rectangles, whose position follows from their anchors.</summary>
    private protected virtual void OnLocalPositionSet()
    {
    }

    private protected virtual void OnParentChanged()
    {
    }

    /// <summary>Moves the object without a word to whoever derives other placements from it.</summary>
    internal void SetPositionSilently(Vector3 position)
    {
        _position = position;
        Invalidate();
    }

    /// <summary>A stale transform has only stale descendants, so the walk ends at the first stale one.</summary>
    protected void Invalidate()
    {
        if (_isStale)
            return;
        _isStale = true;
        Version++;
        var children = SceneObject.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Transform.Invalidate();
    }

    private void Recalculate()
    {
        var local = _rotation == Vector3.Zero
            ? Matrix4x4.Identity
            : Matrix4x4.CreateFromYawPitchRoll(Radians(_rotation.Y), Radians(_rotation.X), Radians(_rotation.Z));
        local.M11 *= _scale.X;
        local.M12 *= _scale.X;
        local.M13 *= _scale.X;
        local.M21 *= _scale.Y;
        local.M22 *= _scale.Y;
        local.M23 *= _scale.Y;
        local.M31 *= _scale.Z;
        local.M32 *= _scale.Z;
        local.M33 *= _scale.Z;
        local.Translation = _position;
        _world = Parent is { } parent ? local * parent.World : local;
        _isStale = false;
    }

    private static float Radians(float degrees) => degrees * (MathF.PI / 180);
}
