namespace Orvat.Framework.Gui;

/// <summary>Which elements of the HUD are seen and can be touched. It leaves those alone that it does not name.</summary>
public sealed class HudState : IdMapAsset<HudElementState>
{
    public HudState()
    {
    }

    /// <summary>Of some elements only those that a scene wants to have seen.</summary>
    public HudState(int[] elements, IReadOnlyCollection<HudVisibleViewData>? visible)
        : base(new IdMap<int, HudElementState>(elements, Array.ConvertAll(elements, visible.StateOf)))
    {
    }

    public override Type AttributeType => typeof(HudElementIdAttribute);
}

public readonly record struct HudElementState(bool Visible, bool Interactable);

/// <summary>An element that a scene wants to have seen.</summary>
public sealed record HudVisibleViewData
{
    [HudElementId]
    public int HudElementId { get; init; }

    public bool IsUntouchableElement { get; init; }
}

public static class HudVisibleViews
{
    /// <summary>Without a list everything is seen. Ids below 0 belong to nothing.</summary>
    public static HudElementState StateOf(this IReadOnlyCollection<HudVisibleViewData>? visible, int hudElementId)
    {
        if (visible is null)
            return new HudElementState(true, true);
        foreach (var view in visible)
            if (view.HudElementId == hudElementId)
                return new HudElementState(hudElementId >= 0, hudElementId >= 0 && !view.IsUntouchableElement);
        return default;
    }
}

/// <summary>Marks the id of an element of the HUD.</summary>
public sealed class HudElementIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl)
    : IdAttribute(sortingType, selector);
