/*
 * Compares two level designs from the top down and returns a line of text for each difference
 * found. Every pair of records gets its own Report, which collects lines under the two labels it
 * was given. When a nested pair differs, the lines of its report are indented and appended to the
 * report above, so the depth of a line shows where in the level it belongs. Lists are paired by
 * index or by name, and only when their lengths agree.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Tells in words how two levels differ.</summary>
public static class LevelDesignsComparer
{
    private const string Indent = "--- ";

    public static List<string> GetDifferences(LevelDesign currentDesign, LevelDesign? otherDesign, string currentLabel, string otherLabel)
    {
        // Only the other design may be null; the current one is read without a check.
        if (otherDesign is null)
            return [$"{otherLabel} ref is null"];
        var report = new Report(currentLabel, otherLabel);
        report.Compare("fieldSize", currentDesign.fieldSize, otherDesign.fieldSize);
        report.Compare("ChargingBonusRequiredPoints", currentDesign.ChargingBonusRequiredPoints, otherDesign.ChargingBonusRequiredPoints);
        report.CompareByIndex(
            "goals", "Goals", currentDesign.goals, otherDesign.goals,
            (current, other) => GetDifference(current, other, "LevelGoalInfoA", "LevelGoalInfoB"));
        report.CompareByIndex(
            "extensions", "Extensions", currentDesign.extensions, otherDesign.extensions,
            (current, other) => GetDifference(current, other, "LevelExtensionInfoA", "LevelExtensionInfoB"));
        // Slots are paired by position, so a mere change of order in the list is not reported.
        // With unequal counts only the counts are told, and no slot is looked at.
        if (currentDesign.slots.Count == otherDesign.slots.Count)
            foreach (var (i, current) in currentDesign.slots.Index())
                CompareSlots(report, current, FindCounterpart(i, otherDesign.slots, slot => slot.position == current.position));
        else
            report.Compare("slots count", currentDesign.slots.Count, otherDesign.slots.Count);
        return report.Lines;
    }

    public static List<string> GetDifference(LevelGoalInfo? current, LevelGoalInfo? other, string currentLabel, string otherLabel)
    {
        var report = new Report(currentLabel, otherLabel);
        if (!report.IsAnyMissing(current, other))
        {
            report.Compare("prefabName", current.prefabName, other.prefabName);
            // The method group resolves to the overload with two parameters, which makes its own
            // labels from the parameter names.
            report.CompareByIndex("parameters", "Parameters", current.parameters, other.parameters, GetDifference);
        }
        return report.Lines;
    }

    public static List<string> GetDifference(
        BaseLevelExtension.LevelExtensionInfo? current, BaseLevelExtension.LevelExtensionInfo? other, string currentLabel, string otherLabel)
    {
        var report = new Report(currentLabel, otherLabel);
        if (!report.IsAnyMissing(current, other))
        {
            report.Compare("prefabName", current.prefabName, other.prefabName);
            report.CompareByIndex("levelParameters", "Parameters", current.levelParameters, other.levelParameters, GetDifference);
        }
        return report.Lines;
    }

    public static List<string> GetDifference(SlotSettings? current, SlotSettings? other, string currentLabel, string otherLabel)
    {
        var report = new Report(currentLabel, otherLabel);
        if (!report.IsAnyMissing(current, other))
        {
            // Positions are compared as text, in the same form in which CompareSlots prints them.
            report.Compare("position", ToText(current.position), ToText(other.position));
            report.CompareByName(
                "content", "SlotContent", current.content, other.content, content => content.name,
                (one, another) => GetDifference(one, another, "SlotContentA", "SlotContentB"));
        }
        return report.Lines;
    }

    public static List<string> GetDifference(SlotContentData? current, SlotContentData? other, string currentLabel, string otherLabel)
    {
        var report = new Report(currentLabel, otherLabel);
        if (!report.IsAnyMissing(current, other))
        {
            report.Compare("name", current.name, other.name);
            report.Compare("type", current.type, other.type);
            report.CompareByName("parameters", "Parameters", current.parameters, other.parameters, parameter => parameter.name, GetDifference);
        }
        return report.Lines;
    }

    public static List<string> GetDifference(LevelParameter? current, LevelParameter? other)
    {
        // The labels are made before the null check, hence the "?."; a missing parameter shows an
        // empty name between the quotes.
        var report = new Report($"LevelParameterA '{current?.name}'", $"LevelParameterB '{other?.name}'");
        if (!report.IsAnyMissing(current, other))
        {
            report.Compare("name", current.name, other.name);
            report.Compare("Text", current.Text, other.Text);
            report.Compare("ItemColor", current.ItemColor, other.ItemColor);
            report.Compare("Float", current.Float, other.Float);
            report.Compare("Coordinate", current.Coordinate, other.Coordinate);
        }
        return report.Lines;
    }

    private static void CompareSlots(Report report, SlotSettings current, SlotSettings? other)
    {
        // Equals also covers a slot without counterpart: a null other is expected to be unequal
        // and goes on to be reported.
        if (current.Equals(other))
            return;
        var (currentLabel, otherLabel) = (report.CurrentLabel, report.OtherLabel);
        // Both slots are written out in full before the nested differences. Without a counterpart
        // the other position stays empty and its settings read "null".
        report.Lines.Add(
            $"{currentLabel} slot with position {ToText(current.position)} is not equal {otherLabel} slot with position "
            + $"{(other is null ? "" : ToText(other.position))}\n{currentLabel} slot settings:\n{ToJson(current)}\n\n"
            + $"{otherLabel} slot settings:\n{ToJson(other)}");
        report.Nest("SlotSettings", GetDifference(current, other, "SlotSettingsA", "SlotSettingsB"));
    }

    /// <summary>
    /// The invariant culture keeps the text the same on every machine.
    /// </summary>
    private static string ToText(Int2 position) => string.Create(CultureInfo.InvariantCulture, $"{position.x}, {position.y}");

    private static string ToJson(SlotSettings? slot) => JsonConvert.SerializeObject(slot, Formatting.Indented);

    /// <summary>The record at the same place, or else the one that is called the same.</summary>
    private static T? FindCounterpart<T>(int index, List<T> others, Predicate<T> isSame) where T : class =>
        index < others.Count && isSame(others[index]) ? others[index] : others.Find(isSame);

    /// <summary>The differences of two records.</summary>
    private sealed class Report(string currentLabel, string otherLabel)
    {
        public string CurrentLabel => currentLabel;

        public string OtherLabel => otherLabel;

        public List<string> Lines { get; } = [];

        /// <summary>
        /// Returns true when there is nothing further to compare, and otherwise assures the
        /// compiler that both are present. Two nulls count as equal and add no line; a single null
        /// adds one that names the missing side.
        /// </summary>
        public bool IsAnyMissing([NotNullWhen(false)] object? current, [NotNullWhen(false)] object? other)
        {
            if (current is not null && other is not null)
                return false;
            // At least one side is null here, so this holds exactly when the other is not.
            if (current != other)
                Lines.Add($"{(other is null ? otherLabel : currentLabel)} ref is null");
            return true;
        }

        /// <summary>
        /// Numbers are written in the invariant culture, so a Float of 1.5 against 2 ends in "Float
        /// = 1.5" and "Float = 2" whatever the system's language.
        /// </summary>
        public void Compare<T>(string name, T current, T other)
        {
            if (!EqualityComparer<T>.Default.Equals(current, other))
                Lines.Add(string.Create(CultureInfo.InvariantCulture, $"{currentLabel} {name} = {current}; {otherLabel} {name} = {other}"));
        }

        /// <summary>
        /// Lists of different length give a single line: 3 goals against 2 yield "goals count = 3"
        /// and "goals count = 2", without a look at the goals themselves.
        /// </summary>
        public void CompareByIndex<T>(string name, string title, List<T> current, List<T> other, Func<T, T?, List<string>> getDifference)
            where T : class
        {
            if (current.Count != other.Count)
                Compare($"{name} count", current.Count, other.Count);
            else
                for (var i = 0; i < current.Count; i++)
                    Compare(name, title, i, current[i], other[i], getDifference);
        }

        /// <summary>
        /// Order does not matter for the pairing: with names a, b against b, a, the first item
        /// finds its partner at index 1. A name that the other list lacks gives a null partner,
        /// reported as a missing ref.
        /// </summary>
        public void CompareByName<T>(
            string name, string title, List<T> current, List<T> other, Func<T, string> getName, Func<T, T?, List<string>> getDifference)
            where T : class
        {
            if (current.Count != other.Count)
                Compare($"{name} count", current.Count, other.Count);
            else
                foreach (var (i, item) in current.Index())
                    Compare(name, title, i, item, FindCounterpart(i, other, candidate => getName(candidate) == getName(item)), getDifference);
        }

        /// <summary>
        /// Indents once per level. A parameter's line gets one "--- " in its goal's report and a
        /// second when that report is nested in the design's, so it ends as "--- ---
        /// LevelParameterA ...".
        /// </summary>
        public void Nest(string title, List<string> lines)
        {
            Lines.Add($"{Indent}{title} diff:");
            Lines.AddRange(lines.Select(line => Indent + line));
        }

        private void Compare<T>(string name, string title, int index, T current, T? other, Func<T, T?, List<string>> getDifference)
            where T : class
        {
            // By value: the records override only the Equals of their own type.
            if (EqualityComparer<T>.Default.Equals(current, other))
                return;
            // The index is the place in the current list; a partner found by name may stand
            // elsewhere in the other.
            Lines.Add($"{currentLabel} {name}[{index}] is not equal {otherLabel} {name}[{index}]");
            Nest(title, getDifference(current, other));
        }
    }
}
