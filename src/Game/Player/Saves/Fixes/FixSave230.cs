using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Gives the settlement's perks the numbers of its levels.</summary>
public sealed class FixSave230 : IFixSaveState
{
    /// <summary>A perk's new number is its place here.</summary>
    private static readonly int[] OldPerkIds = [0, 2, 4, 5];

    public SaveState Fix(SaveState saveState)
    {
        var perks = saveState.Perk;
        // All are read before the first is written, because old and new numbers overlap.
        var states = OldPerkIds.Select(id => perks.GetPerkSavesData(id)).Select(perk => (perk.IsAchieved, perk.IsRewardGiven)).ToArray();
        for (var id = 0; id < states.Length; id++)
        {
            var perk = perks.GetPerkSavesData(id);
            (perk.IsAchieved, perk.IsRewardGiven) = states[id];
        }
        return saveState;
    }
}
