/*
 * Holds the templates from which the panel and its entries are created, and maps view types to
 * them. CheatsModule uses the button and the panel, CheatsPanel the rest.
 */
namespace Orvat.Framework.Cheats.Impl;

/// <summary>What the testers' panel is made of.</summary>
public sealed class CheatsResourcesProvider : DataAsset
{
    /// <summary>Holds the button that opens the panel, and the panel.</summary>
    public SceneObject CheatsButton { get; set; } = null!;

    public SceneObject CheatsPanel { get; set; } = null!;

    /// <summary>
    /// Its view receives a CheatItem like any other, so it needs an ICheatsView as well.
    /// </summary>
    public SceneObject CategoryView { get; set; } = null!;

    public SceneObject DefaultItemView { get; set; } = null!;

    public SceneObject InputView { get; set; } = null!;

    public SceneObject ToogleView { get; set; } = null!;

    public SceneObject SliderView { get; set; } = null!;

    /// <summary>
    /// Also holds the category buttons, even where no group uses a grid.
    /// </summary>
    public SceneObject GroupGridView { get; set; } = null!;

    public SceneObject GroupVerticalListView { get; set; } = null!;

    /// <summary>The classes of the pages that come first.</summary>
    public List<string> CheatsPartsOrder { get; set; } = [];

    /// <summary>
    /// A new member of CheatViewType needs a case here, or showing such an entry throws.
    /// </summary>
    public SceneObject ViewOf(CheatViewType type) => type switch
    {
        CheatViewType.Default => DefaultItemView,
        CheatViewType.Input => InputView,
        CheatViewType.Toggle => ToogleView,
        CheatViewType.Slider => SliderView,
        _ => throw new NotImplementedException($"There is no view for {type}"),
    };

    /// <summary>
    /// Answers the container for a group's entries, not a view of an entry.
    /// </summary>
    public SceneObject ViewOf(GroupViewType type) => type switch
    {
        GroupViewType.Grid => GroupGridView,
        GroupViewType.VerticalList => GroupVerticalListView,
        _ => throw new NotImplementedException($"There is no view for {type}"),
    };
}
