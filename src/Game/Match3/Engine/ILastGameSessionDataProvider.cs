namespace Orvat.DeveVudodad.Match3;

/// <summary>How the game was left the last time.</summary>
public interface ILastGameSessionDataProvider
{
    /// <summary>It was closed in the middle of a level, which is lost by that.</summary>
    bool IsApplicationOpenAfterExitFromLevel { get; }
}
