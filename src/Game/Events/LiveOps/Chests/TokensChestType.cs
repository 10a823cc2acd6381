namespace Orvat.DeveVudodad.LiveOps;

/// <summary>How a reward of several things looks: as its first one, or as one of six chests. Calendars and balances keep the numbers.</summary>
public enum TokensChestType
{
    NonChest = 0,
    BpChest1 = 1,
    BpChest2 = 2,
    BpChest3 = 3,
    BpChest4 = 4,
    BpChest5 = 5,
    BpChest6 = 6,
}
