/*
 * Sides that Stretching fills; for None, CheatsPanel adds no such component.
 */
namespace Orvat.Framework.Cheats;

public enum StretchingType
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,
    HorizontalAndVertical = 3,
}
