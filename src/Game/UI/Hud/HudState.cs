namespace Orvat.Framework.Gui;

/// <summary>Which elements of the HUD are seen and can be touched. It leaves those alone that it does not name.</summary>
public sealed class HudState : IdMapAsset<HudElementState>
{
    public HudState()
    {
    }

    /// <summary>Of some elements only those that a scene wants to have seen.</summary>
    public HudState(int[] elements, IReadOnlyList<HudVisibleViewData> visible)
        : base(new IdMap<int, HudElementState>(elements, Array.ConvertAll(elements, id => StateOf(visible.FirstOrDefault(view => view.HudElementId == id)))))
    {
    }

    public override Type AttributeType => typeof(HudElementIdAttribute);

    private static HudElementState StateOf(HudVisibleViewData? view) => new(view is not null, view is { IsUntouchableElement: false });
}

public readonly record struct HudElementState(bool Visible, bool Interactable);

/// <summary>An element that a scene wants to have seen.</summary>
public sealed record HudVisibleViewData
{
    [HudElementId]
    public int HudElementId { get; init; }

    public bool IsUntouchableElement { get; init; }
}

/// <summary>Marks the id of an element of the HUD.</summary>
public sealed class HudElementIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl)
    : IdAttribute(sortingType, selector);
