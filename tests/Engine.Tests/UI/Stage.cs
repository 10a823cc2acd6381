using Engine.UI;

namespace Engine.Tests;

/// <summary>An empty canvas of 720 × 1280 with events and scripted input.</summary>
internal sealed class Stage
{
    public Stage()
    {
        RunOnce.Run();
        Screen.Resize(new Vector2(720, 1280));
        Input.Source = Player;
        Root = new SceneObject("Canvas", isRect: true);
        Canvas = Root.AddComponent<Canvas>();
        Events = new SceneObject("Events").AddComponent<EventSystem>();
    }

    public SceneObject Root { get; }

    public Canvas Canvas { get; }

    public EventSystem Events { get; }

    public ScriptedInput Player { get; } = new();

    /// <summary>Adds a rectangle by its lower left corner on the canvas, or on its parent.</summary>
    public T Add<T>(Rect at, SceneObject? parent = null, string name = "Item") where T : Component
    {
        var added = new SceneObject(name, parent ?? Root, isRect: true);
        var rect = (RectTransform)added.Transform;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.Zero;
        rect.SizeDelta = at.Size;
        rect.AnchoredPosition = at.Min;
        return added.AddComponent<T>();
    }

    public static void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            FrameLoop.Step(1 / 60f);
    }
}
