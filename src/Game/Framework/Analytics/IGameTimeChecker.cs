namespace Orvat.Framework.Analytics;

public interface IGameTimeChecker
{
    /// <summary>Seconds played over all sessions.</summary>
    int TotalSecondsTime { get; set; }
}
