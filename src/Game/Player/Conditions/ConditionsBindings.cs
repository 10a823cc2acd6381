/*
 * Ties each class of condition data to the condition that answers it, so that content can be
 * turned into a live question.
 */
using Orvat.DeveVudodad.Condition.Impl;
using Orvat.Framework.ContainerExtension;

namespace Orvat.DeveVudodad.Condition;

public static class ConditionsBindings
{
    public static Container BindConditions(this Container container)
    {
        // A new kind of condition needs its own pair here besides its two classes.
        var conditions = container.BindAbstractFactory<IConditionData, ICondition>();
        conditions.To<ConditionIsFirstPurchaseData, ConditionIsFirstPurchase>();
        conditions.To<ConditionIsLevelCompletedData, ConditionIsLevelCompleted>();
        conditions.To<ConditionLifeAmountLessOrEqualData, ConditionLifeAmountLessOrEqual>();
        return container;
    }
}
