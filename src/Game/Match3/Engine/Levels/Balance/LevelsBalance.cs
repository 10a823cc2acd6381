using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>One variant of the balance, by groups of players.</summary>
public sealed class LevelsBalance
{
    [Authored] private string _balanceId = "";
    [Authored] private Dictionary<string, LevelsBalanceSegment> _balanceSegments = [];

    public string BalanceId => _balanceId;

    public bool TryGetBalanceSegment(string? segmentId, [NotNullWhen(true)] out LevelsBalanceSegment? segment)
    {
        segment = segmentId is null ? null : _balanceSegments.GetValueOrDefault(segmentId);
        return segment is not null;
    }
}
