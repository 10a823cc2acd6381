using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Which moves are worth more than others.</summary>
public sealed class Match3MoveHintPrioritiesConfig : DataAsset
{
    [Authored] private List<MoveHintPriority> _bonusCombinationHintPriorities = [];
    [Authored] private List<MoveHintPriority> _bonusActivationHintPriorities = [];
    [Authored] private int _match3Priority = 0;

    /// <summary>None stands for a plain match.</summary>
    public int GetSwapHintPriority(BaseChip? combinationResultBonus) => combinationResultBonus is null
        ? _match3Priority
        : Find(_bonusCombinationHintPriorities, combinationResultBonus)
            ?? throw new InvalidOperationException(
                "CombinationResultBonus does not exist in current MatchHintPrioritiesConfig._swapHintPriorities!");

    public int GetBonusActivationHintPriority(BaseChip bonus) => Find(_bonusActivationHintPriorities, bonus)
        ?? throw new InvalidOperationException("Bonus does not exist in current MatchHintPrioritiesConfig._bonusActivationHintPriorities!");

    private static int? Find(List<MoveHintPriority> priorities, BaseChip bonus)
    {
        foreach (var entry in priorities)
            if (bonus.EqualContent(entry.Bonus))
                return entry.Priority;
        return null;
    }

    /// <summary>The worth of a bonus.</summary>
    public sealed record MoveHintPriority(BaseChip? Bonus, int Priority);
}
