namespace Orvat.HollinOfUsko.Gui;

public enum HudViewType
{
    BattlePass = 0,
    PiggyBank = 10,
    WeeklyTournament = 20,
    DailyTournament = 30,
    PuppetShow = 40,
    UskanBingo = 50,
    SpecialOffer = 60,
    VorqOffer = 70,
    ChainOffer = 80,
    Juusko = 90,
    StarsChallenge = 100,
    WeeklyContest = 110,
    MegaPinwheel = 120,
    Merge = 130,
    Cascade = 140,
    DailyQuest = 150,
    ArcheryArena = 160,
    WinStreak = 170,
    LavaQuest = 180,
    LimitlessChainOffer = 190,
}
