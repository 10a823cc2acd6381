/*
 * Turns a duration into minutes: 1 day, 2 hours and 3 minutes give (24 + 2) * 60 + 3 = 1563.
 */
using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class DurationData : IDurationData
{
    public int GetDuration => (Days * 24 + Hours) * 60 + Minutes;
}
