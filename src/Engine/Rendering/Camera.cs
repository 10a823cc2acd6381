using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Shows a part of the world in the window, looking along z without perspective. A camera of higher depth draws over the others.
/// </summary>
public sealed class Camera : Component
{
    private static readonly List<Camera> Running = [];

    private float? _aspect;

    /// <summary>The running camera that is tagged "MainCamera", or else the first.</summary>
    public static Camera? Main { get; private set; }

    /// <summary>Half the height of what is seen, in units of the world.</summary>
    [Authored]
    public float HalfHeight { get; set; } = 6.4f;

    [Authored]
    public int Depth { get; set; }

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

    internal static IReadOnlyList<Camera> All => Running;

    public void ResetAspect() => _aspect = null;

    /// <summary>The point of the camera's plane that lies under a point of the window.</summary>
    public Vector3 ScreenToWorld(Vector2 point) => ViewportToWorld((point - PixelRect.Min) / PixelRect.Size);

    public Vector2 WorldToScreen(Vector3 point) => PixelRect.Min + WorldToViewport(point) * PixelRect.Size;

    /// <summary>From shares of the view, counted from its lower left, to the world.</summary>
    public Vector3 ViewportToWorld(Vector2 share)
    {
        var point = (share * 2 - Vector2.One) * new Vector2(HalfHeight * Aspect, HalfHeight);
        return Vector3.Transform(new Vector3(point, 0), Placement);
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
            // Depths from far before the camera to far behind count: a flat world has no reason to cut anything off.
            return view * Matrix4x4.CreateScale(1 / (HalfHeight * Aspect), 1 / HalfHeight, 0.0005f);
        }
    }

    protected override void OnEnable()
    {
        var place = Running.FindLastIndex(other => other.Depth <= Depth) + 1;
        Running.Insert(place, this);
        ChooseMain();
    }

    protected override void OnDisable()
    {
        Running.Remove(this);
        ChooseMain();
    }

    /// <summary>A scaled camera shows the same as one that is not.</summary>
    private Matrix4x4 Placement
    {
        get
        {
            var angle = Transform.Angle * (MathF.PI / 180);
            return Matrix4x4.CreateRotationZ(angle) * Matrix4x4.CreateTranslation(Transform.Position);
        }
    }

    private static void ChooseMain() => Main = Running.Find(camera => camera.SceneObject.Tag == "MainCamera") ?? Running.FirstOrDefault();

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(static () =>
    {
        Running.Clear();
        Main = null;
    });
}
