namespace Orvat.DeveVudodad.Match3;

/// <summary>What the window after a won level leaves to do.</summary>
public sealed class LevelCompleteWindowResult
{
    public bool WaitReward { get; set; }
}
