namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Looks whether several bonuses lie about that a tap would set off. Each level says so once.</summary>
public sealed class FindForgottenBonus : BonusLessonConditionTask
{
    private const string SaidWords = "use_forgotten";
    private const string SaidPraise = "praise_bonus";

    public int FirstLevel { get; set; }

    public int LastLevel { get; set; } = int.MaxValue;

    /// <summary>Whoever keeps fewer may have a plan.</summary>
    public int Fewest { get; set; } = 3;

    protected override bool OnCheck()
    {
        if (CurrentTutorial.Level is not { } level || level < FirstLevel || level > LastLevel || WasSaid(GetMemory(level)))
            return false;
        var uses = FindMoves().Where(IsTap).ToList();
        if (uses.Count < Fewest)
            return false;
        Save(uses.MaxBy(use => use.From.y), SaidWords, GetMemory(level), SaidPraise);
        return true;
    }

    private static string GetMemory(int level) => $"{SaidWords}_{level}";
}
