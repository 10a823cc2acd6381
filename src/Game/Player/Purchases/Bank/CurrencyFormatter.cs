namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Stores write prices with signs that not every font has.</summary>
public static class CurrencyFormatter
{
    /// <summary>
    /// The price as it can be drawn: what stands before or after the number goes if a character of it is missing, and what is missing inside the number
    /// becomes a blank.
    /// </summary>
    public static string FormatMissingCharacters(string price)
    {
        var start = Array.FindIndex(price.ToCharArray(), char.IsDigit);
        if (start < 0)
            return WholeOrNothing(price);
        var end = Array.FindLastIndex(price.ToCharArray(), char.IsDigit) + 1;
        var number = string.Concat(price[start..end].Select(character => Fonts.Has(character) ? character : '\0'));
        return WholeOrNothing(price[..start]) + number + WholeOrNothing(price[end..]);
    }

    private static string WholeOrNothing(string part) => part.All(character => Fonts.Has(character)) ? part : "";
}
