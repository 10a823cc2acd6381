using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.UI;

/// <summary>
/// Draws the graphics below it in tree order, and finds which of them lies under a finger. A canvas inside another
/// belongs to that one's picture unless it <see cref="OverridesSorting"/>.
/// </summary>
public sealed class Canvas : Renderer
{
    private static readonly List<Canvas> Running = [];
    private static readonly Rect Everywhere = new(-1e6f, -1e6f, 2e6f, 2e6f);
    private static uint _lastRank;

    private uint _rank;

    [Authored]
    public CanvasMode Mode { get; set; }

    /// <summary>The camera that the canvas is given to; none for the main one.</summary>
    [Authored]
    public Camera? Camera { get; set; }

    /// <summary>The camera whose view the canvas fills and through which it is touched; none for an overlay.</summary>
    public Camera? ViewCamera
    {
        get
        {
            var root = RootCanvas;
            return root.Mode == CanvasMode.Overlay ? null : root.Camera.OrNone() ?? Engine.Camera.Main;
        }
    }

    /// <summary>The screen for which the rectangles were drawn, in reference pixels.</summary>
    [Authored]
    public Vector2 ReferenceResolution { get; set; } = new(720, 1280);

    [Authored]
    public CanvasFit Fit { get; set; }

    /// <summary>How far before its camera the canvas stands.</summary>
    [Authored]
    public float PlaneDistance { get; set; } = 10;

    /// <summary>Gives a canvas inside another one a sorting of its own. Masks around it cut nothing off.</summary>
    [Authored]
    public bool OverridesSorting { get; set; }

    public bool IsRoot => FindParentCanvas() is null;

    public Canvas RootCanvas
    {
        get
        {
            var root = this;
            while (root.FindParentCanvas() is { } parent)
                root = parent;
            return root;
        }
    }

    /// <summary>The part of the screen that the canvas fills, in pixels.</summary>
    public Rect PixelRect => ViewCamera is not { } camera ? new Rect(Vector2.Zero, Screen.Size) : camera.PixelRect;

    /// <summary>How many pixels of the screen one reference pixel takes.</summary>
    public float ScaleFactor
    {
        get
        {
            var root = RootCanvas;
            if (root.Mode == CanvasMode.World)
                return 1;
            var share = root.PixelRect.Size / root.ReferenceResolution;
            return root.Fit switch
            {
                CanvasFit.Width => share.X,
                CanvasFit.Height => share.Y,
                CanvasFit.Outside => Math.Max(share.X, share.Y),
                _ => Math.Min(share.X, share.Y),
            };
        }
    }

    public override bool IsOverlay => RootCanvas.Mode == CanvasMode.Overlay;

    public override Rect Bounds => Everywhere;

    /// <summary>Canvases that nothing else sorts lie in the order in which they were switched on.</summary>
    internal override uint Rank => _rank;

    internal static IReadOnlyList<Canvas> Active => Running;

    /// <summary>Settles places, sizes and layouts now instead of at the end of the frame.</summary>
    public static void UpdateAll()
    {
        for (var i = 0; i < Running.Count; i++)
            Running[i].FitToView();
        LayoutQueue.Run();
    }

    /// <summary>The point of the canvas's world that lies under a point of the screen.</summary>
    public Vector3 ScreenToWorld(Vector2 point)
    {
        if (ViewCamera is not { } camera)
            return new Vector3(point, 0);
        return camera.ScreenToWorld(point) with { Z = Transform.Position.Z };
    }

    public Vector2 WorldToScreen(Vector3 point) =>
        ViewCamera is not { } camera ? new Vector2(point.X, point.Y) : camera.WorldToScreen(point);

    /// <summary>Whether the canvas is drawn over another one.</summary>
    internal bool IsInFrontOf(Canvas other)
    {
        if (IsOverlay != other.IsOverlay)
            return IsOverlay;
        var byCamera = (ViewCamera?.Depth ?? 0) - (other.ViewCamera?.Depth ?? 0);
        if (byCamera != 0)
            return byCamera > 0;
        if (LayerPlace != other.LayerPlace)
            return LayerPlace > other.LayerPlace;
        if (SortingOrder != other.SortingOrder)
            return SortingOrder > other.SortingOrder;
        var depth = Transform.Position.Z - other.Transform.Position.Z;
        return depth != 0 ? depth < 0 : _rank > other._rank;
    }

    /// <summary>What fills one camera's view has no place in another's.</summary>
    protected internal override bool IsSeenBy(Camera camera) =>
        RootCanvas.Mode == CanvasMode.Camera ? camera == ViewCamera : base.IsSeenBy(camera);

    protected internal override void Draw(DrawList list)
    {
        if (!SortsItself)
            return;
        var look = new CanvasLook();
        if (SceneObject.Parent is { } parent)
        {
            ApplyFromRoot(parent, ref look);
            look.LeaveMasks();
        }
        Draw(list, SceneObject, look);
    }

    /// <summary>Adds what a finger at the point touches, front to back.</summary>
    internal void Raycast(Vector2 screenPoint, List<RaycastHit> hits, bool firstOnly)
    {
        if (!SortsItself || !PixelRect.Contains(screenPoint))
            return;
        var touch = new CanvasTouch(ScreenToWorld(screenPoint));
        if (SceneObject.Parent is { } parent)
            FilterFromRoot(parent, ref touch);
        Raycast(SceneObject, touch, hits, firstOnly);
    }

    protected override void OnEnable()
    {
        _rank = ++_lastRank;
        Running.Add(this);
        FitToView();
    }

    protected override void OnDisable() => Running.Remove(this);

    private bool SortsItself => OverridesSorting || IsRoot;

    private Canvas? FindParentCanvas()
    {
        for (var ancestor = SceneObject.Parent; ancestor is not null; ancestor = ancestor.Parent)
            if (ancestor.GetComponent<Canvas>() is { } canvas)
                return canvas;
        return null;
    }

    private void FitToView()
    {
        if (Mode == CanvasMode.World || !IsRoot || Transform is not RectTransform rect)
            return;
        var pixels = PixelRect;
        var factor = ScaleFactor;
        if (factor <= 0)
            return;
        var center = ScreenToWorld(pixels.Center);
        var unitsPerPixel = 1f;
        if (ViewCamera is { } camera)
        {
            center.Z = camera.Transform.Position.Z + PlaneDistance;
            unitsPerPixel = (camera.ScreenToWorld(pixels.Max).Y - camera.ScreenToWorld(pixels.Min).Y) / pixels.Height;
        }
        var scale = new Vector3(factor * unitsPerPixel);
        if (rect.Parent is { } parent)
            scale /= parent.WorldScale;
        var size = pixels.Size / factor;
        // Writing what is there already would make all below the canvas work out its place again.
        if (rect.Size != size)
            rect.SetSize(size);
        if (rect.LocalScale != scale)
            rect.LocalScale = scale;
        center += new Vector3((rect.Pivot - new Vector2(0.5f)) * size * factor * unitsPerPixel, 0);
        if (Vector3.DistanceSquared(rect.Position, center) > 1e-10f)
            rect.Position = center;
    }

    private static void ApplyFromRoot(SceneObject at, ref CanvasLook look)
    {
        if (at.Parent is { } parent)
            ApplyFromRoot(parent, ref look);
        Apply(at, ref look);
    }

    private static void Apply(SceneObject at, ref CanvasLook look)
    {
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ICanvasLook { IsRunning: true } changes)
                changes.Apply(ref look);
    }

    private void Draw(DrawList list, SceneObject at, CanvasLook look)
    {
        if (!at.IsActive || look.IsHidden)
            return;
        var outerMask = look.Mask;
        Apply(at, ref look);
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Graphic { IsRunning: true } graphic)
                // A mask's own picture keeps its soft edge.
                Draw(list, graphic, look, graphic.IsMask ? outerMask : look.Mask);
        var children = at.Children;
        for (var i = 0; i < children.Count; i++)
            if (!IsDrawnApart(children[i]))
                Draw(list, children[i], look);
    }

    private void Draw(DrawList list, Graphic graphic, in CanvasLook look, DrawMask? mask)
    {
        if (look.Tint.A <= 0 || graphic.IsHidden || !look.Shows(graphic.Rect))
            return;
        var mesh = graphic.Mesh;
        if (mesh.Triangles.Count == 0)
            return;
        Add(list, graphic, graphic.Texture, mesh, look, mask);
        var layers = graphic.Layers;
        for (var i = 0; i < layers.Count; i++)
            if (layers[i].Mesh.Triangles.Count > 0)
                Add(list, graphic, layers[i].Texture, layers[i].Mesh, look, mask);
    }

    private void Add(DrawList list, Graphic graphic, Texture? texture, Mesh mesh, in CanvasLook look, DrawMask? mask)
    {
        var vertices = CollectionsMarshal.AsSpan(mesh.Vertices);
        var triangles = CollectionsMarshal.AsSpan(mesh.Triangles);
        list.Add(this, texture, vertices, triangles, look.Place(graphic.Rect), look.Tint, graphic.Material ?? Material, mask);
    }

    private static void FilterFromRoot(SceneObject at, ref CanvasTouch touch)
    {
        if (at.Parent is { } parent)
            FilterFromRoot(parent, ref touch);
        touch.Enter(at);
    }

    private static void Raycast(SceneObject at, CanvasTouch touch, List<RaycastHit> hits, bool firstOnly)
    {
        if (!at.IsActive)
            return;
        touch.Enter(at);
        if (touch.IsShut)
            return;
        var children = at.Children;
        for (var i = children.Count - 1; i >= 0; i--)
        {
            if (!IsDrawnApart(children[i]))
                Raycast(children[i], touch, hits, firstOnly);
            if (firstOnly && hits.Count > 0)
                return;
        }
        if (!touch.IsTaken)
            return;
        var components = at.Components;
        for (var i = components.Count - 1; i >= 0; i--)
        {
            var isTouched = components[i] switch
            {
                Graphic graphic => graphic is { IsRunning: true, IsRaycastTarget: true } && graphic.Contains(touch.Point),
                // Felt between its rows as well, where nothing is drawn.
                ScrollView { IsRunning: true } view => ((RectTransform)view.Transform).Contains(touch.Point),
                _ => false,
            };
            if (!isTouched)
                continue;
            hits.Add(new RaycastHit(at, components[i] as Graphic, touch.Point));
            return;
        }
    }

    private static bool IsDrawnApart(SceneObject child) => child.GetComponent<Canvas>() is { OverridesSorting: true, IsRunning: true };

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(static () =>
    {
        Running.Clear();
        _lastRank = 0;
        FrameLoop.Subscribe(FramePhase.LateUpdate, UpdateAll, FrameOrder.Canvases);
    });
}
