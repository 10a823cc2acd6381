using System.Runtime.CompilerServices;

namespace Engine.UI;

/// <summary>
/// Finds what lies under a pointer, knows the selected object, and lets the <see cref="PointerInput"/> of its object
/// send the frame's events before anything else updates.
/// </summary>
public sealed class EventSystem : Component
{
    private static readonly List<EventSystem> Running = [];
    private static readonly List<Canvas> FrontToBack = [];
    private static readonly List<RaycastHit> Hits = [];

    private readonly UIEvent _selection = new();
    private PointerInput? _input;
    private SceneObject? _selected;

    /// <summary>The one that is at work: the newest.</summary>
    public static EventSystem? Current => Running.Count > 0 ? Running[^1] : null;

    /// <summary>Whether the arrow keys were used after the last press, so that the player wants to see what is selected.</summary>
    public static bool IsSteeredByKeys { get; internal set; }

    /// <summary>How far a pressed pointer moves before it drags, in pixels.</summary>
    [Authored]
    public float DragThreshold { get; set; } = 10;

    /// <summary>Whether keys reach the selected object as move, submit and cancel.</summary>
    [Authored]
    public bool SendsNavigation { get; set; } = true;

    /// <summary>Selected when the system starts.</summary>
    [Authored]
    public SceneObject? FirstSelected { get; set; }

    public SceneObject? Selected
    {
        get => _selected.OrNone();
        set
        {
            var known = _selected.OrNone();
            if (known == value)
                return;
            _selected = value;
            Events.Send(known, _selection, static (IDeselect handler, UIEvent what) => handler.OnDeselect(what));
            Events.Send(value, _selection, static (ISelect handler, UIEvent what) => handler.OnSelect(what));
        }
    }

    /// <summary>
    /// What lies under a point of the screen, front to back: the interface first, then scene objects that cameras
    /// with a <see cref="ColliderPicker"/> see.
    /// </summary>
    public static void RaycastAll(Vector2 screenPoint, List<RaycastHit> hits) => Raycast(screenPoint, hits, false);

    /// <summary>The front-most thing under a point of the screen; a hit without target where there is none.</summary>
    public static RaycastHit Raycast(Vector2 screenPoint)
    {
        Hits.Clear();
        Raycast(screenPoint, Hits, true);
        return Hits.Count > 0 ? Hits[0] : default;
    }

    /// <summary>Whether a pointer of this frame lies over the interface: a finger by its id, the mouse by -1.</summary>
    public static bool IsPointerOverInterface(int pointerId = Input.MousePointerId)
    {
        for (var i = 0; i < Input.Pointers.Count; i++)
            if (Input.Pointers[i].Id == pointerId)
                return Raycast(Input.Pointers[i].Position).IsInterface;
        return false;
    }

    protected override void OnEnable() => Running.Add(this);

    protected override void OnStart() => Selected ??= FirstSelected;

    protected override void OnDisable()
    {
        Running.Remove(this);
        Selected = null;
    }

    private static void Raycast(Vector2 screenPoint, List<RaycastHit> hits, bool firstOnly)
    {
        SortCanvases();
        foreach (var canvas in FrontToBack)
        {
            canvas.Raycast(screenPoint, hits, firstOnly);
            if (firstOnly && hits.Count > 0)
                return;
        }
        ColliderPicker.RaycastAll(screenPoint, hits);
    }

    /// <summary>By hand, because this runs every frame. Newer canvases mostly lie in front of older ones, so hardly any has to be moved.</summary>
    private static void SortCanvases()
    {
        FrontToBack.Clear();
        for (var i = Canvas.Active.Count - 1; i >= 0; i--)
        {
            var canvas = Canvas.Active[i];
            var place = FrontToBack.Count;
            while (place > 0 && canvas.IsInFrontOf(FrontToBack[place - 1]))
                place--;
            FrontToBack.Insert(place, canvas);
        }
    }

    private static void ProcessFrame()
    {
        if (!Input.IsEnabled || Current is not { } current)
            return;
        if (!current._input.Exists())
            current._input = current.GetComponent<PointerInput>() ?? current.SceneObject.AddComponent<PointerInput>();
        if (current._input.IsRunning)
            current._input.Process();
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(static () =>
    {
        Running.Clear();
        FrontToBack.Clear();
        IsSteeredByKeys = false;
        FrameLoop.Subscribe(FramePhase.Update, ProcessFrame, FrameOrder.InputEvents);
    });
}
