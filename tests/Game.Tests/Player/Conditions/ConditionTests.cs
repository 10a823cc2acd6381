using Orvat.DeveVudodad.Condition.Impl;
using Orvat.DeveVudodad.Core.Impl.Data.BlockingCondition;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.ContainerExtension;

namespace Game.Tests.Conditions;

public sealed class ConditionTests : GameTest
{
    [Fact]
    public void TheyAskWhatThePlayerHasDoneAndOwns()
    {
        WaitForHome();
        var factory = Services.Resolve<IAbstractFactory<IConditionData, ICondition>>();
        Assert.Equal(
            [true, false, true, false, true, false],
            new IConditionData[]
            {
                new ConditionIsFirstPurchaseData(1), new ConditionIsFirstPurchaseData(0), new ConditionIsLevelCompletedData(0), new ConditionIsLevelCompletedData(1),
                new ConditionLifeAmountLessOrEqualData(5), new ConditionLifeAmountLessOrEqualData(4),
            }.Select(data => factory.Create(data).IsConditionAccorded));
        Assert.Equal(
            [true, false], new[] { 1000, 1001 }.Select(coins => new TokenBlockingConditionData((int)TokenId.Coin, coins).CreateBlockingCondition().CheckUnlock()));
    }
}
