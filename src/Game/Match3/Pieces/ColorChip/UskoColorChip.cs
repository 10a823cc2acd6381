/*
 * Gives a colour chip the burst effect of its colour at each repaint. The tournament's effect
 * comes into question only if the tournament was active when the last level loaded and no side
 * character quest is being played.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The game's colour chip: each colour bursts in its own way.</summary>
public sealed class UskoColorChip : ColorChip
{
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private ISideCharacterQuestsLauncher _sideCharacterQuestsLauncher = null!;
    [Authored] private ColorChipDestroyingEffectConfig? _colorChipDestroyingEffectConfig = null;

    public override void Repaint(ItemColor color)
    {
        base.Repaint(color);
        var isTournament = _championsTournament.WasTournamentActiveOnLastLevelLoad && !_sideCharacterQuestsLauncher.TryGetPlayingQuest(out _);
        // Follows base.Repaint because it reads Color, which should be the new one by then.
        // Without a config the effect is null.
        OverrideDestroyingEffect(_colorChipDestroyingEffectConfig?.GetEffect(Color, isTournament));
    }
}
