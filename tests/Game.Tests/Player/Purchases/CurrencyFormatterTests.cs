using Orvat.DeveVudodad.Purchases.Impl;

namespace Game.Tests.Purchases;

public sealed class CurrencyFormatterTests : HostTest
{
    [Theory]
    [InlineData("$4.99", "$4.99")]
    [InlineData("4,99 zł", "4,99 zł")]
    [InlineData("\uE001 4\uE0011", "4\u00001")]
    [InlineData("free", "free")]
    [InlineData("\uE001", "")]
    [InlineData("", "")]
    public void PricesLoseWhatNoFontHas(string price, string shown) => Assert.Equal(shown, CurrencyFormatter.FormatMissingCharacters(price));
}
