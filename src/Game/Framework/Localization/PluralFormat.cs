using System.Globalization;
using Orvat.HollinOfUsko.Localization.Data;

namespace Orvat.Framework.Localization;

/// <summary>
/// Writes numbers as the language does, and lets a count choose the words that go with it, as in "{0} {0:coin|coins}". A text has as many forms as
/// its language, beginning with that for 1.
/// </summary>
public sealed class PluralFormat(Language language) : IFormatProvider, ICustomFormatter
{
    private readonly CultureInfo _culture = CultureInfo.GetCultureInfo($"{language}".ToLowerInvariant());

    public static int CountForms(Language language) => language switch
    {
        Language.Ja or Language.Ko => 1,
        Language.Ru or Language.Cs or Language.Pl => 3,
        _ => 2,
    };

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        if (format is null || arg is not int count || !format.Contains('|'))
            return arg is IFormattable value ? value.ToString(format, _culture) : $"{arg}";
        var forms = format.Split('|');
        return forms[Math.Min(FormOf(Math.Abs(count)), forms.Length - 1)];
    }

    private int FormOf(int count)
    {
        var isFew = count % 10 is >= 2 and <= 4 && count % 100 is < 12 or > 14;
        return language switch
        {
            Language.Ja or Language.Ko => 0,
            Language.Fr or Language.Pt => count < 2 ? 0 : 1,
            Language.Cs => count == 1 ? 0 : count is >= 2 and <= 4 ? 1 : 2,
            Language.Pl => count == 1 ? 0 : isFew ? 1 : 2,
            Language.Ru => count % 10 == 1 && count % 100 != 11 ? 0 : isFew ? 1 : 2,
            _ => count == 1 ? 0 : 1,
        };
    }
}
