namespace Orvat.DeveVudodad.Purchases;

/// <summary>The shops that take money. Content has the names.</summary>
public enum InAppShopId
{
    PremiumCurrencyShop = 0,
}

/// <summary>What the bank sells. Content has the names, messages the numbers.</summary>
public enum InAppItemId
{
    BankHardCurrency1 = 0,
    BankHardCurrency2 = 1,
    BankHardCurrency3 = 2,
    BankHardCurrency4 = 3,
    BankHardCurrency5 = 4,
    BankHardCurrency6 = 5,
    BankBundlePack1 = 6,
    BankBundlePack2 = 7,
    BankBundlePack3 = 8,
    BankBundlePack4 = 9,
    BankBundlePack5 = 10,
    BankBundlePack6 = 11,
}
