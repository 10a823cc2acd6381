namespace Orvat.DeveVudodad.Tokens;

/// <summary>A transaction counts from now on.</summary>
/// <param name="Count">What was asked for, even if there was less to take.</param>
/// <param name="From">The feature, and often the object, that the change comes from.</param>
/// <param name="HardSpendEntityType">What crystals were spent on.</param>
public sealed record OnTokenAmountChangedSignal(int Count, int Id, string From, string FromDetails = "", string HardSpendEntityType = "");
