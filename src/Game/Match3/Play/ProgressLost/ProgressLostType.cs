namespace Orvat.HollinOfUsko.Match3.Impl;

public enum ProgressLostType
{
    Coins = 0,
    WinStreak = 1,
    MegaPinwheel = 2,
    QuestStreak = 3,
    Cascade = 4,
    ArcherArena = 5,
    LavaQuest = 6,
}
