using System.Text.RegularExpressions;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Reads a parameter that differs by payer cohort, as in "(payers_high, payers_mid) bundle_big, bundle_small".</summary>
public static partial class CohortDependentParametersInterpreter
{
    public const char PARAMETER_VARIANTS_SEPARATOR = ',';

    /// <summary>The first value that names the cohort, else the one that names none.</summary>
    public static string? GetCertainValueByCohort(string parameterValueString, string cohortName)
    {
        string? defaultValue = null;
        foreach (var variant in SplitStringToParameterVariantsStrings(parameterValueString).Select(ConvertStringToParameterVariant))
        {
            if (variant.IsCohortMatch(cohortName))
                return variant.Value;
            if (!variant.IsDefaultVariant)
                continue;
            if (defaultValue is not null)
                LogProblem(parameterValueString, " contains more than one default variants");
            defaultValue = variant.Value;
        }
        if (defaultValue is null)
            LogProblem(parameterValueString, $" does not contain matched cohort variant({cohortName}) and does not contain default variant");
        return defaultValue;
    }

    public static List<string> SplitStringToParameterVariantsStrings(string parameterValueString)
    {
        var variants = new List<string>();
        var start = 0;
        var isInParentheses = false;
        for (var i = 0; i <= parameterValueString.Length; i++)
        {
            if (i < parameterValueString.Length)
            {
                var character = parameterValueString[i];
                isInParentheses = (isInParentheses || character == '(') && character != ')';
                if (character != PARAMETER_VARIANTS_SEPARATOR || isInParentheses)
                    continue;
            }
            if (i > start)
                variants.Add(parameterValueString[start..i]);
            start = i + 1;
        }
        return variants;
    }

    public static ParameterVariant ConvertStringToParameterVariant(string parameterVariantString)
    {
        var cohorts = CohortList().Match(parameterVariantString);
        return cohorts.Success
            ? new ParameterVariant(ParamsSplitter.SplitParameters(cohorts.Groups[1].Value), parameterVariantString.Replace(cohorts.Value, "").Trim())
            : new ParameterVariant([], parameterVariantString.Trim());
    }

    private static void LogProblem(string parameterValueString, string problem) =>
        Log.Exception(new FormatException($"#CohortDependentParametersInterpreter#parameterValueString \"{parameterValueString}\"{problem}"));

    [GeneratedRegex(@"\((.*?)\)")]
    private static partial Regex CohortList();
}

public sealed record ParameterVariant(string[] CohortsNames, string Value)
{
    public bool IsDefaultVariant => CohortsNames.Length == 0;

    public bool IsCohortMatch(string cohortName) => CohortsNames.Contains(cohortName);
}
