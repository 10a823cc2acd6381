/*
 * Hands the message's own Condition list to the shop under the interface's element type.
 */
using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class InAppPurchaseConditionsAnd : IInAppPurchaseConditionsAnd
{
    IEnumerable<IInAppPurchaseCondition> IInAppPurchaseConditionsAnd.ConditionsAnd => Condition;
}
