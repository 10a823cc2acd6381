using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Condition.Impl;

/// <summary>A question about the player, asked anew each time.</summary>
public interface ICondition
{
    bool IsConditionAccorded { get; }
}

/// <summary>Content says by its class which question it is.</summary>
public interface IConditionData;

public abstract class BaseConditionData(int intValue) : IConditionData
{
    [Authored] public int IntValue { get; private set; } = intValue;
}

/// <summary>Nothing was bought for money yet, if the number is 1; else the opposite.</summary>
public sealed class ConditionIsFirstPurchaseData(int intValue = 0) : BaseConditionData(intValue);

/// <summary>So many levels are won.</summary>
public sealed class ConditionIsLevelCompletedData(int intValue = 0) : BaseConditionData(intValue);

/// <summary>No more lives than that are left.</summary>
public sealed class ConditionLifeAmountLessOrEqualData(int intValue = 0) : BaseConditionData(intValue);

public sealed class ConditionIsFirstPurchase(ConditionIsFirstPurchaseData data, IInAppPurchasesModule purchases) : ICondition
{
    public bool IsConditionAccorded => purchases.IsFirstPurchase == (data.IntValue == 1);
}

public sealed class ConditionIsLevelCompleted(ConditionIsLevelCompletedData data, ILevelsChart levelsChart) : ICondition
{
    public bool IsConditionAccorded => data.IntValue < levelsChart.MainGameStage.CurrentValue;
}

public sealed class ConditionLifeAmountLessOrEqual(ConditionLifeAmountLessOrEqualData data, ITokens tokens) : ICondition
{
    public bool IsConditionAccorded => tokens.GetTokenById((int)TokenId.Life)!.Amount.CurrentValue <= data.IntValue;
}
