namespace Orvat.DeveVudodad.Match3;

/// <summary>What a bonus box releases.</summary>
public enum BonusType
{
    M4Horizontal = 0,
    M4Vertical = 1,
    M4Square = 2,
    M5Cross = 3,
    RemoveColorBomb = 4,
    Random = 5,
}
