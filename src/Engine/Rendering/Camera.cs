using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Shows a part of the world in the window, looking along z without perspective. A camera of higher depth draws over the others.
/// </summary>
public sealed class Camera : Component
{
    private static readonly List<Camera> Running = [];

    /// <summary>
    /// How depths become those of the picture, of which it tells some thousands apart in a unit. What is more than 500 units away
    /// counts as that far: a flat world has no reason to cut anything off.
    /// </summary>
    internal const float DepthScale = 0.002f;

    private float? _aspect;
    private int _depth;

    /// <summary>The running camera that is tagged "MainCamera", or else the first.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in Running)
                if (camera.SceneObject.Tag == "MainCamera")
                    return camera;
            return Running.Count > 0 ? Running[0] : null;
        }
    }

    /// <summary>Half the height of what is seen, in units of the world.</summary>
    [Authored]
    public float HalfHeight { get; set; } = 6.4f;

    [Authored]
    public int Depth
    {
        get => _depth;
        set
        {
            _depth = value;
            if (Running.Remove(this))
                Insert();
        }
    }

    /// <summary>The layers of scene objects that the camera sees; empty for all.</summary>
    [Authored]
    public HashSet<string> Layers { get; set; } = [];

    /// <summary>What the picture is filled with before the first camera draws.</summary>
    [Authored]
    public Color Background { get; set; } = Color.Black;

    /// <summary>The part of the window that the camera fills, as shares of its size.</summary>
    [Authored]
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Width over height. Follows the window until it is set.</summary>
    public float Aspect
    {
        get => _aspect ?? (PixelRect.Height > 0 ? PixelRect.Width / PixelRect.Height : 1);
        set => _aspect = value;
    }

    public void ResetAspect() => _aspect = null;

    /// <summary>The part of the window that the camera fills, in pixels.</summary>
    public Rect PixelRect => new(Viewport.Min * Screen.Size, Viewport.Size * Screen.Size);

    /// <summary>What is seen, in the world.</summary>
    public Rect View
    {
        get
        {
            var half = new Vector2(HalfHeight * Aspect, HalfHeight);
            var middle = Transform.Position;
            return new Rect(new Vector2(middle.X, middle.Y) - half, half * 2);
        }
    }

    public static IReadOnlyList<Camera> All => Running;

    /// <summary>The view's rectangle, grown to hold it all where the camera is turned.</summary>
    internal Rect SeenArea
    {
        get
        {
            var (sin, cos) = MathF.SinCos(Transform.Angle * (MathF.PI / 180));
            var view = View;
            var size = new Vector2(
                Math.Abs(cos) * view.Width + Math.Abs(sin) * view.Height,
                Math.Abs(sin) * view.Width + Math.Abs(cos) * view.Height);
            return new Rect(view.Center - size / 2, size);
        }
    }

    /// <summary>The point of the world that lies under a point of the window, as far before the camera as asked for.</summary>
    public Vector3 ScreenToWorld(Vector2 point, float distance = 0) => ViewportToWorld((point - PixelRect.Min) / PixelRect.Size, distance);

    public Vector2 WorldToScreen(Vector3 point) => PixelRect.Min + WorldToViewport(point) * PixelRect.Size;

    /// <summary>From shares of the view, counted from its lower left, to the world.</summary>
    public Vector3 ViewportToWorld(Vector2 share, float distance = 0)
    {
        var point = (share * 2 - Vector2.One) * new Vector2(HalfHeight * Aspect, HalfHeight);
        return Vector3.Transform(new Vector3(point, distance), Placement);
    }

    public Vector2 WorldToViewport(Vector3 point)
    {
        Matrix4x4.Invert(Placement, out var inverse);
        var local = Vector3.Transform(point, inverse);
        return (new Vector2(local.X, local.Y) / new Vector2(HalfHeight * Aspect, HalfHeight) + Vector2.One) / 2;
    }

    public bool Sees(SceneObject target) => Layers.Count == 0 || Layers.Contains(target.Layer);

    internal Matrix4x4 Projection
    {
        get
        {
            Matrix4x4.Invert(Placement, out var view);
            return view * Matrix4x4.CreateScale(1 / (HalfHeight * Aspect), 1 / HalfHeight, DepthScale);
        }
    }

    protected override void OnEnable() => Insert();

    protected override void OnDisable() => Running.Remove(this);

    /// <summary>A scaled camera shows the same as one that is not.</summary>
    private Matrix4x4 Placement
    {
        get
        {
            var angle = Transform.Angle * (MathF.PI / 180);
            return Matrix4x4.CreateRotationZ(angle) * Matrix4x4.CreateTranslation(Transform.Position);
        }
    }

    private void Insert() => Running.Insert(Running.FindLastIndex(other => other.Depth <= Depth) + 1, this);

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(Running.Clear);
}
