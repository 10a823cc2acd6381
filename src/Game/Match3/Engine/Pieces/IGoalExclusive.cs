using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that makes sense only with some goals.</summary>
public interface IGoalExclusive
{
    bool IsCompatibleWithGoal(BaseLevelGoal goal);
}
