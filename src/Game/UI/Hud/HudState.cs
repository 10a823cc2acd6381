namespace Orvat.Framework.Gui;

/// <summary>Which elements of the HUD are seen and can be touched. It leaves those alone that it does not name.</summary>
public sealed class HudState : IdMapAsset<HudElementState>
{
    public override Type AttributeType => typeof(HudElementIdAttribute);
}

public readonly record struct HudElementState(bool Visible, bool Interactable);

/// <summary>Marks the id of an element of the HUD.</summary>
public sealed class HudElementIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl)
    : IdAttribute(sortingType, selector);
