/*
 * Picks the burst effect for a chip's colour from an authored list, where the first match wins. In
 * a tournament the special colour goes before the list, and a colour that isn't found gives null
 * and a warning.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>How colour chips burst.</summary>
public sealed class ColorChipDestroyingEffectConfig : DataAsset
{
    [Authored] private ColoredEffectTemplateData[] _datas = [];

    /// <summary>For the chips that the league collects.</summary>
    [Authored] private ColoredEffectTemplateData _tournamentSpecialChipData = new(ItemColor.Unknown, null);

    public IEffect? GetEffect(ItemColor color, bool isTournament)
    {
        // An empty list turns off the tournament effect as well, and gives null without a warning.
        if (_datas.Length == 0)
            return null;
        if (isTournament && color == _tournamentSpecialChipData.Color)
            return _tournamentSpecialChipData.Effect;
        foreach (var data in _datas)
            if (data.Color == color)
                return data.Effect;
        Log.Warning($"#DestroyingEffect#Effect for [{color}] isn't found");
        return null;
    }
}

/// <summary>The effect of a colour.</summary>
public record struct ColoredEffectTemplateData(ItemColor Color, IEffect? Effect);
