/*
 * Fixes the parameter names that code and level files share. The values are stored in levels and
 * compared exactly, case included, so changing one leaves existing parameters unfound. The map
 * numbers the names by their place in its array, from 0 for LAYER to 24 for SPAWNED_lAYER; a new
 * name therefore belongs at its end, or later numbers shift.
 */
namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The names that parameters bear in level files.</summary>
public static class LevelItemAttributes
{
    public const string LAYER = "layer";
    /// <summary>
    /// Generators name their pattern by this number, and removing a pattern lowers it for later
    /// ones.
    /// </summary>
    public const string INDEX = "index";
    public const string COUNT = "Count";
    /// <summary>
    /// Looked up to collect colour weights and to find chips of a placeholder colour.
    /// </summary>
    public const string COLOR = "color";
    public const string SIDE = "side";
    public const string TARGET = "target";
    public const string ORDER = "Order";
    public const string TYPE = "Type";
    public const string CENTER = "Center";
    public const string COLLECTION_TARGETS = "collection_targets";
    public const string FILL_ALL = "FillAll";
    public const string ACTIVE = "active";
    public const string COLLECT_ALL = "CollectAll";
    public const string VIEW_VARIANT = "viewVariant";
    public const string IS_HORIZONTAL = "IsHorizontal";
    public const string MAIN_SLOT = "MainSlot";
    public const string MAX_LAYER = "MaxLayer";
    public const string SIZE_X = "SizeX";
    public const string SIZE_Y = "SizeY";
    public const string COLOR_1 = "color1";
    public const string COLOR_2 = "color2";
    public const string COLOR_3 = "color3";
    public const string COLOR_4 = "color4";
    public const string BonusType = "bonusType";
    public const string SPAWNED_lAYER = "spawnedLayer";

    /// <summary>The numbers by which level tools store the names.</summary>
    public static readonly IReadOnlyDictionary<int, string> IdToAttributeMap = new[]
    {
        LAYER, INDEX, COUNT, COLOR, SIDE, TARGET, ORDER, TYPE, CENTER, COLLECTION_TARGETS, FILL_ALL, ACTIVE, COLLECT_ALL,
        VIEW_VARIANT, IS_HORIZONTAL, MAIN_SLOT, MAX_LAYER, SIZE_X, SIZE_Y, COLOR_1, COLOR_2, COLOR_3, COLOR_4, BonusType,
        SPAWNED_lAYER,
    }.Index().ToDictionary(entry => entry.Index, entry => entry.Item).AsReadOnly();
}
