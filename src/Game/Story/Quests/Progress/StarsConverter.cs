using System.Globalization;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Makes progress of the stars of players who were here before the quests.</summary>
public sealed class StarsConverter(ITokens tokens, ChaptersController chaptersController)
{
    /// <returns>Whether they had any.</returns>
    public bool Convert(IQuests quests)
    {
        var stars = tokens.GetTokenById((int)TokenId.Stars)?.Amount.CurrentValue ?? 0;
        if (stars < 1)
            return false;
        while (stars > 0 && quests.GetFirstOrDefaultAvailableQuest() is Quest quest)
        {
            if (quest.GetFirstAvailablePlayableGoal() is not { } goal)
            {
                if (quests.TryCompleteAutoQuest(out _))
                    continue;
                Log.Error($"#{nameof(QuestsModule)}# quest {quest.Id} has no available goals");
                break;
            }
            goal.InitializeCompletingCondition();
            for (; stars > 0 && !goal.IsCompleted; stars--)
            {
                Spend(1, string.Create(CultureInfo.InvariantCulture, $"quest_{quest.Id}"));
                goal.QuestGoalCompletingCondition.ForceIncreaseStage();
            }
            chaptersController.CheckChapterCompleteSilently();
        }
        Spend(stars, "redundant_stars");
        return true;
    }

    private void Spend(int amount, string from) => tokens.CarryOut(tokens.CreateTransaction((int)TokenId.Stars, -amount, from));
}
