namespace Orvat.Framework.Analytics;

public interface IFirstSessionDataProvider
{
    /// <summary>Whether this is the player's first run; it holds for the whole run.</summary>
    bool IsFirstSession { get; }

    bool IsIntroStartedFirstTimeInCurrentSession { get; set; }
}
