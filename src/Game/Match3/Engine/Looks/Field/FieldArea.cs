using System.Runtime.CompilerServices;
using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The rectangle of the interface that the field has to fill. A picture on it is only for those who place it.</summary>
public sealed class FieldArea : Component
{
    public static Vector2 position;
    public static Vector2 size;
    public static Vector2 screen_size;
    private static FieldArea? _main;

    /// <summary>The latest that was enabled.</summary>
    public static FieldArea? Main
    {
        get => _main = _main.OrNone() ?? Scenes.Loaded.Select(scene => scene.Find<FieldArea>()).FirstOrDefault(area => area is not null);
        set => _main = value;
    }

    private RectTransform Rect => (RectTransform)Transform;

    public void UpdateParameters()
    {
        // From the middle, also where a notch takes something from one side.
        position = new Vector2(Rect.LocalPosition.X, Rect.LocalPosition.Y);
        size = Rect.Size;
        screen_size = (Rect.Parent as RectTransform)?.Size ?? size;
    }

    protected override void OnWake()
    {
        if (GetComponent<Image>() is { } image)
            image.Enabled = false;
    }

    protected override void OnEnable()
    {
        Main = this;
        UpdateParameters();
    }

    protected override void OnDisable()
    {
        if (_main == this)
            _main = null;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        _main = null;
        position = size = screen_size = default;
    });
}
