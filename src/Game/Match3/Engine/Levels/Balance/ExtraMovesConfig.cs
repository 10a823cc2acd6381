using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The extra moves after failed attempts, as their file has them.</summary>
public sealed class ExtraMovesConfig
{
    public bool IsExtraMovesLogicEnabled { get; set; }

    /// <summary>The main stage from which on they are given.</summary>
    public int StartedLevel { get; set; }

    /// <summary>Rising by their fails.</summary>
    public List<FailsData> ExtraMovesByLevelFailsData { get; set; } = [];

    /// <summary>The moves from some number of fails on.</summary>
    public sealed record FailsData(int FailsCount, int ExtraMovesCount);
}

/// <summary>Where the extra moves after failed attempts are written down.</summary>
public sealed class ExtraMovesByFailsResourcesData : DataAsset
{
    [Authored] private DocumentReference<ExtraMovesConfig> _extraMovesConfigJsonReference = null!;

    public DocumentReference<ExtraMovesConfig> ExtraMovesConfigJsonReference => _extraMovesConfigJsonReference;
}
