namespace Orvat.DeveVudodad.Tokens.Shop;

/// <summary>Conditions that must all hold.</summary>
public interface IInAppPurchaseConditionsAnd
{
    IEnumerable<IInAppPurchaseCondition> ConditionsAnd { get; }

    string ConditionPackName { get; }
}
