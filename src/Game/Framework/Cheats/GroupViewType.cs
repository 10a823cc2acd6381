/*
 * How a group's entries are laid out; CheatsResourcesProvider.ViewOf picks the template.
 */
namespace Orvat.Framework.Cheats;

public enum GroupViewType
{
    Grid = 0,
    VerticalList = 1,
}
