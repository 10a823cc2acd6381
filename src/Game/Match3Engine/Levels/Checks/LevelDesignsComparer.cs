/*
 * Reports differences as lists of text, with one overload for each kind of part: goals,
 * extensions, slots, slot contents and parameters. The parts are nullable, so one that only a
 * single level has can be passed as it is, whereas whole designs have to be present.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Tells in words how two levels differ.</summary>
public static class LevelDesignsComparer
{
    public static List<string> GetDifferences(LevelDesign currentDesign, LevelDesign otherDesign, string currentLabel, string otherLabel) =>
        throw new NotImplementedException();

    public static List<string> GetDifference(LevelGoalInfo? current, LevelGoalInfo? other, string currentLabel, string otherLabel) =>
        throw new NotImplementedException();

    public static List<string> GetDifference(
        BaseLevelExtension.LevelExtensionInfo? current, BaseLevelExtension.LevelExtensionInfo? other, string currentLabel,
        string otherLabel) => throw new NotImplementedException();

    public static List<string> GetDifference(SlotSettings? current, SlotSettings? other, string currentLabel, string otherLabel) =>
        throw new NotImplementedException();

    public static List<string> GetDifference(SlotContentData? current, SlotContentData? other, string currentLabel, string otherLabel) =>
        throw new NotImplementedException();

    /// <summary>
    /// Unlike the other overloads this one takes no labels, so its text can't name the two levels;
    /// a caller that needs the names has to add them.
    /// </summary>
    public static List<string> GetDifference(LevelParameter? current, LevelParameter? other) => throw new NotImplementedException();
}
