namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Where the player stands in the pass of the month. All empty while there is none.</summary>
public interface IBattlePassAnalyticsDataProvider
{
    /// <summary>"1" for somebody who bought it, else "0".</summary>
    string GoldenPass { get; }

    /// <summary>The stage.</summary>
    string BpProgress { get; }

    string BpPoints { get; }
}
