using System.Text.RegularExpressions;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Reads values of the calendar that differ by the player's cohort, as in "(2.99, 4.99) big_bundle, small_bundle". The one without cohorts is for everybody else.</summary>
public static partial class CohortDependentParametersInterpreter
{
    public const char PARAMETER_VARIANTS_SEPARATOR = ',';

    /// <summary>None for a cohort that nothing was said of.</summary>
    public static string? GetCertainValueByCohort(string parameterValueString, string cohortName)
    {
        ParameterVariant? usual = null;
        foreach (var variant in SplitStringToParameterVariantsStrings(parameterValueString).Select(ConvertStringToParameterVariant))
        {
            if (variant.IsCohortMatch(cohortName))
                return variant.Value;
            if (!variant.IsDefaultVariant)
                continue;
            if (usual is not null)
                LogException(parameterValueString, "contains more than one default variants");
            usual = variant;
        }
        if (usual is null)
            LogException(parameterValueString, $"does not contain matched cohort variant({cohortName}) and does not contain default variant");
        return usual?.Value;
    }

    /// <summary>Commas between cohorts separate no variants.</summary>
    public static IEnumerable<string> SplitStringToParameterVariantsStrings(string parameterValueString)
    {
        var (start, isInsideParentheses) = (0, false);
        for (var place = 0; place <= parameterValueString.Length; place++)
        {
            if (place < parameterValueString.Length)
            {
                isInsideParentheses = (isInsideParentheses || parameterValueString[place] == '(') && parameterValueString[place] != ')';
                if (isInsideParentheses || parameterValueString[place] != PARAMETER_VARIANTS_SEPARATOR)
                    continue;
            }
            if (place > start)
                yield return parameterValueString[start..place];
            start = place + 1;
        }
    }

    public static ParameterVariant ConvertStringToParameterVariant(string parameterVariantString)
    {
        var cohorts = Cohorts().Match(parameterVariantString);
        return new ParameterVariant(
            ParamsSplitter.SplitParameters(cohorts.Groups["names"].Value),
            (cohorts.Success ? parameterVariantString.Replace(cohorts.Value, "") : parameterVariantString).Trim());
    }

    private static void LogException(string parameterValueString, string problem) =>
        Log.Exception(new FormatException($"#CohortDependentParametersInterpreter#parameterValueString \"{parameterValueString}\" {problem}"));

    [GeneratedRegex(@"\((?<names>.*?)\)")]
    private static partial Regex Cohorts();

    public sealed record ParameterVariant(string[] CohortsNames, string Value)
    {
        public bool IsDefaultVariant => CohortsNames.Length == 0;

        public bool IsCohortMatch(string cohortName) => CohortsNames.Contains(cohortName);
    }
}
