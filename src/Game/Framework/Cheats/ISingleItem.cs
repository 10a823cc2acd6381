/*
 * An item shown by one view, which its ViewType selects.
 */
namespace Orvat.Framework.Cheats;

public interface ISingleItem : IItem
{
    CheatViewType ViewType { get; }
}
