using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Gives those who passed levels before there were quests a star for each, to go on with; but the story begins for them, too.</summary>
public sealed class FixSaveLevelsWithoutQuests : IFixSaveState
{
    private const int LevelsOfFirstChapter = 5;

    public SaveState Fix(SaveState saveState)
    {
        var passedLevels = Math.Min(saveState.GameProgress.CurrentGameStage - 1, LevelsOfFirstChapter);
        if (passedLevels > 0 && saveState.QuestState is { AvailableQuests.Count: 0, CompletedQuestCounter: 0 })
            saveState.Token.AmountsTokens[(int)TokenId.Stars] = passedLevels;
        return saveState;
    }
}
