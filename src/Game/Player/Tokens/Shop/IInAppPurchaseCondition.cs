/*
 * Describes one purchase condition by a type and a number.
 */
namespace Orvat.DeveVudodad.Tokens.Shop;

public interface IInAppPurchaseCondition
{
    int Type { get; }

    int IntValue { get; }
}
