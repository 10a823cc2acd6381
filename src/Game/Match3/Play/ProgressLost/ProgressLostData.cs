namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Something that the player loses with the level.</summary>
/// <param name="Stage">Which of its looks the loss has, where nobody gives a sprite.</param>
public readonly record struct ProgressLostData(Sprite? Sprite, string Text, ProgressLostStep Step, ProgressLostType LostType, int Stage = 0);

/// <summary>When the player is warned of a loss: at the first wish to leave the level or at the second.</summary>
public enum ProgressLostStep
{
    Step2 = 1,
    Step3 = 2,
}

public enum ProgressLostType
{
    Coins = 0,
    WinStreak = 1,
    MegaPinwheel = 2,
    QuestStreak = 3,
    Cascade = 4,
    ArcherArena = 5,
    LavaQuest = 6,
    Life = 7,
}
