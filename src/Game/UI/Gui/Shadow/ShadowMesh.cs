using System.Collections;
using Engine.UI;
using Orvat.Framework.InputModule;
using Orvat.Framework.InputModule.Impl;

namespace Orvat.Framework.Gui.Impl;

/// <summary>
/// Darkens the screen but for holes, through which fingers reach what lies below. The holes are the figures beside it;
/// when these change, <see cref="MarkStale"/> cuts them anew.
/// </summary>
public sealed class ShadowMesh : Graphic, IRaycastFilter
{
    private readonly Mesh _mesh = new();

    /// <summary>Whether a figure may ask for a hole that one sees through and can't reach through.</summary>
    [Authored] private bool _supportFakeHoles = false;

    /// <summary>Gives the object a collider of the shadow's shape.</summary>
    [Authored] private bool _useCollider = false;

    /// <summary>Covers the whole canvas, however small the own rectangle is.</summary>
    [Authored] private bool _fullScreen = false;

    private bool _preserveAspect;
    private Sprite? _sprite;
    private IInput? _input;

    [Authored]
    public bool PreserveAspect
    {
        get => _preserveAspect;
        set => Change(ref _preserveAspect, value);
    }

    [Authored]
    public Sprite? Sprite
    {
        get => _sprite;
        set => Change(ref _sprite, value);
    }

    /// <summary>The outlines of the holes that are open to fingers; none before the first mesh.</summary>
    public List<Vector2[]>? MeshHoles { get; private set; }

    public List<Vector2[]>? FakeMeshHoles { get; private set; }

    public int HoleCount => (MeshHoles?.Count ?? 0) + (FakeMeshHoles?.Count ?? 0);

    public override Texture? Texture => _sprite.OrNone()?.Texture;

    /// <summary>The new shadow comes two frames later: by then the things that the figures follow have found their places.</summary>
    public override void MarkStale()
    {
        if (IsRunning)
            StartRoutine(GenerateMesh());
    }

    /// <summary>Forgets the holes until they are cut anew.</summary>
    public void ReloadData()
    {
        MeshHoles?.Clear();
        MarkStale();
    }

    public void SetNativeSize()
    {
        if (_sprite.OrNone() is not { } sprite)
            return;
        Rect.AnchorMax = Rect.AnchorMin;
        Rect.SizeDelta = sprite.Size;
        MarkStale();
    }

    public override bool Contains(Vector3 point) => GetArea().Contains(Rect.ToLocal(point));

    public bool AcceptsTouch(Vector3 point)
    {
        var at = Rect.ToLocal(point);
        return MeshHoles is null || !MeshHoles.Exists(hole => PolygonCollider.IsInside(hole, at));
    }

    protected override void OnEnable()
    {
        if (GetComponent<InputModuleGetter>() is { } getter)
        {
            getter.Init();
            _input = getter.ModuleInstance;
        }
        if (_input is not null)
        {
            _input.OnScreenOrientationChange += OnScreenOrientationChangeHandler;
            _input.OnScreenResolutionChange += OnScreenResolutionChangeHandler;
        }
        MarkStale();
    }

    protected override void OnDisable()
    {
        if (_input is null)
            return;
        _input.OnScreenOrientationChange -= OnScreenOrientationChangeHandler;
        _input.OnScreenResolutionChange -= OnScreenResolutionChangeHandler;
    }

    protected override void Fill(Mesh mesh)
    {
        mesh.Vertices.AddRange(_mesh.Vertices);
        mesh.Triangles.AddRange(_mesh.Triangles);
    }

    private IEnumerator GenerateMesh()
    {
        yield return null;
        yield return null;
        var modifier = GetComponent<IShadowMeshModifier>();
        LoadFigures();
        modifier?.ModifyMaterials(this);
        var area = GetArea();
        if (area == default)
            yield break;
        GenerateTriangles(area);
        modifier?.ModifyMesh(this, _mesh);
        base.MarkStale();
    }

    private void LoadFigures()
    {
        MeshHoles = [];
        FakeMeshHoles = _supportFakeHoles ? [] : null;
        var components = SceneObject.Components;
        var figures = components.OfType<IFigure2d>().Concat(components.OfType<IFigure2dGroup>().SelectMany(group => group.GetFigures()));
        foreach (var figure in figures)
        {
            var contour = figure.GetContourPoints();
            if (contour.Length > 0)
                (figure.IsFakeHole && FakeMeshHoles is not null ? FakeMeshHoles : MeshHoles).Add(contour);
        }
    }

    private void GenerateTriangles(Rect area)
    {
        _mesh.Clear();
        var fakeHoles = FakeMeshHoles ?? [];
        var triangles = PiercedShape.Triangulate([[area.Min, new(area.Min.X, area.Max.Y), area.Max, new(area.Max.X, area.Min.Y)]], [.. MeshHoles!, .. fakeHoles]).ToList();
        var texture = _sprite.OrNone()?.TextureRect ?? new Rect(0, 0, 1, 1);
        var rgba = Color.ToRgba();
        foreach (var triangle in triangles)
        {
            var first = _mesh.Vertices.Count;
            foreach (var corner in triangle)
            {
                var share = (corner - area.Min) / area.Size;
                var textureAt = texture.Min + new Vector2(share.X, 1 - share.Y) * texture.Size;
                _mesh.Vertices.Add(new Vertex(new Vector3(corner, 0), textureAt, rgba));
            }
            _mesh.AddTriangle(first, first + 1, first + 2);
        }
        if (_useCollider)
            (GetComponent<PolygonCollider>() ?? SceneObject.AddComponent<PolygonCollider>()).Paths = [.. triangles.Concat(fakeHoles).Select(path => path.ToList())];
    }

    /// <summary>What the shadow covers, in its own coordinates.</summary>
    private Rect GetArea()
    {
        if (_fullScreen && Canvas is { } canvas)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            ((RectTransform)canvas.RootCanvas.Transform).GetWorldCorners(corners);
            return Engine.Rect.FromMinMax(Rect.ToLocal(corners[0]), Rect.ToLocal(corners[2]));
        }
        var area = Rect.Rect;
        if (_sprite.OrNone() is not { Size: { X: > 0, Y: > 0 } size } sprite)
            return area;
        if (_preserveAspect)
        {
            var fitted = size * Math.Min(area.Width / size.X, area.Height / size.Y);
            area = new Rect(area.Min + (area.Size - fitted) * Rect.Pivot, fitted);
        }
        var scale = area.Size / size;
        var min = new Vector2(sprite.Padding.X, sprite.Padding.Y) * scale;
        var max = new Vector2(sprite.Padding.Z, sprite.Padding.W) * scale;
        return Engine.Rect.FromMinMax(area.Min + min, area.Max - max);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkStale();
    }

    private void OnScreenOrientationChangeHandler(ScreenOrientation orientation) => MarkStale();

    private void OnScreenResolutionChangeHandler(int width, int height) => MarkStale();
}

/// <summary>A component beside a <see cref="ShadowMesh"/> that adds to its looks, such as lines around the holes.</summary>
public interface IShadowMeshModifier
{
    /// <summary>Before each new mesh.</summary>
    void ModifyMaterials(ShadowMesh graphic);

    /// <summary>After the shadow's own triangles, and before anyone sees them.</summary>
    void ModifyMesh(ShadowMesh graphic, Mesh mesh);
}
