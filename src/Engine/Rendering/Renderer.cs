using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A part of the scene that cameras see. Drawn by sorting layer, then order, then depth: what lies farther comes first.</summary>
public abstract class Renderer : Component
{
    private static readonly List<Renderer?> Running = [];
    private static int _gaps;

    private string _sortingLayer = "";
    private int _layerPlace = -1;
    private int _place;

    [Authored]
    public string SortingLayer
    {
        get => _sortingLayer;
        set
        {
            _sortingLayer = value;
            _layerPlace = -1;
        }
    }

    [Authored]
    public int SortingOrder { get; set; }

    [Authored]
    public Material? Material { get; set; }

    /// <summary>Values that only this drawable gives its shader; none where the material's are enough.</summary>
    public ShaderValues? Values { get; set; }

    /// <summary>A shape outside which nothing of the part is drawn.</summary>
    public DrawMask? Mask { get; set; }

    /// <summary>The rectangle in the world within which the part draws.</summary>
    public abstract Rect Bounds { get; }

    /// <summary>True for what lies over all cameras, in screen pixels.</summary>
    public virtual bool IsOverlay => false;

    /// <summary>In the order in which they came: what lies on the same spot must not change places because something else left.</summary>
    internal static ReadOnlySpan<Renderer> All
    {
        get
        {
            if (_gaps > 0)
                CloseGaps();
            return CollectionsMarshal.AsSpan(Running)!;
        }
    }

    internal int LayerPlace => _layerPlace >= 0 ? _layerPlace : _layerPlace = SortingLayers.PlaceOf(_sortingLayer);

    /// <summary>Among equals in layer, order and depth the higher rank is drawn later; those of rank 0 come in any order.</summary>
    internal virtual uint Rank => 0;

    /// <summary>Whether a camera draws the part, should it lie in its view.</summary>
    protected internal virtual bool IsSeenBy(Camera camera) => camera.Sees(SceneObject);

    protected internal abstract void Draw(DrawList list);

    private protected override void OnRunningChanged()
    {
        if (IsRunning)
        {
            _place = Running.Count;
            Running.Add(this);
            return;
        }
        if (_place >= Running.Count || Running[_place] != this)
            return;
        Running[_place] = null;
        _gaps++;
    }

    private static void CloseGaps()
    {
        var kept = 0;
        for (var i = 0; i < Running.Count; i++)
        {
            if (Running[i] is not { } renderer)
                continue;
            renderer._place = kept;
            Running[kept++] = renderer;
        }
        Running.RemoveRange(kept, Running.Count - kept);
        _gaps = 0;
    }

    [ModuleInitializer]
    internal static void RegisterRenderers() => RunOnce.BeforeFirstScene(static () =>
    {
        Running.Clear();
        _gaps = 0;
    });
}
