using R3;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Says where something of an area is.</summary>
public interface IPositionProvider
{
    ReadOnlyReactiveProperty<Vector3> Position { get; }
}

/// <summary>Beside an object.</summary>
public sealed class TransformPositionProvider : IPositionProvider
{
    [Authored] private Transform? _transform = null;
    [Authored] private Vector3 _offset = default;

    private ReactiveProperty<Vector3>? _position;

    public ReadOnlyReactiveProperty<Vector3> Position => _position ??= new ReactiveProperty<Vector3>((_transform?.Position ?? default) + _offset);
}

/// <summary>Beside the middle of a mesh, in the mesh's own measure.</summary>
public sealed class MeshPositionProvider : IPositionProvider
{
    [Authored] private MeshRenderer? _mesh = null;
    [Authored] private Vector3 _offset = default;

    private ReactiveProperty<Vector3>? _position;

    public ReadOnlyReactiveProperty<Vector3> Position => _position ??= new ReactiveProperty<Vector3>(
        _mesh?.Mesh.Vertices is { Count: > 0 } vertices ? vertices.Aggregate(_offset, (sum, vertex) => sum + vertex.Position / vertices.Count) : _offset);
}

/// <summary>A picture of an area.</summary>
public sealed class AreaSpriteConfig : DataAsset
{
    [Authored] public Sprite? Sprite { get; private set; }
}
