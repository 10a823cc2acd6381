using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Which moves are worth more than others.</summary>
public sealed class Match3MoveHintPrioritiesConfig : DataAsset
{
    [Authored] private List<MoveHintPriority> _bonusCombinationHintPriorities = [];
    [Authored] private List<MoveHintPriority> _bonusActivationHintPriorities = [];
    [Authored] private int _match3Priority = 0;

    /// <summary>None stands for a plain match.</summary>
    public int GetSwapHintPriority(BaseChip? combinationResultBonus) => throw new NotImplementedException();

    public int GetBonusActivationHintPriority(BaseChip bonus) => throw new NotImplementedException();

    /// <summary>The worth of a bonus.</summary>
    public record struct MoveHintPriority(BaseChip? Bonus, int Priority);
}
