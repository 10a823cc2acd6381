namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>What a booster does to the field. It stands beside the booster's button.</summary>
public interface IImpactNode
{
    /// <summary>The effect begins: from now on the booster is used up.</summary>
    event Action? OnPlayingStarted;

    int BoosterId { get; }

    /// <summary>Waits for the player to choose where.</summary>
    void Execute();

    /// <summary>Waits no longer. An effect that has begun goes on.</summary>
    void Cancel();
}
