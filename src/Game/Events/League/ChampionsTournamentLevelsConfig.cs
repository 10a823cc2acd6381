using Orvat.DeveVudodad.LevelsChart;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Which of the story's levels are good enough to come again.</summary>
public sealed class ChampionsTournamentLevelsConfig : DataAsset
{
    [Authored] private bool _useCustomRange = false;
    [Authored] private List<TournamentLevelsRangeData> _defaultLevelsRangeData = [];

    /// <summary>False if there are no ranges, or no levels in them.</summary>
    public bool TryGetLevelsRangeByDefaultSettings(IReadOnlyList<ILevelAssetData> levels, out List<ILevelAssetData> chosen)
    {
        chosen = _useCustomRange
            ? [.. _defaultLevelsRangeData.SelectMany(range => levels.Take(range.To).Skip(range.From - 1)).Distinct()]
            : [];
        return chosen.Count > 0;
    }
}

/// <summary>Places of levels, counted from 1, both included.</summary>
public readonly record struct TournamentLevelsRangeData(int From, int To);
