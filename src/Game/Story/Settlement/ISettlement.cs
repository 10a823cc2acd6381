using Orvat.Framework;

namespace Orvat.HollinOfUsko.Settlement;

/// <summary>The second place of the game, where coins become houses.</summary>
public interface ISettlement : IModule
{
    /// <summary>From 0 on, so it is the number of completed levels.</summary>
    int CurrentSettlementLevel { get; }

    /// <summary>From 1 on.</summary>
    string DisplayedSettlementLevel { get; }

    /// <summary>Told the new level.</summary>
    event Action<int>? OnSettlementLevelComplete;

    event Action? OnSettlementTouchEvent;

    /// <summary>A lesson waits for the player to go there: the way is open though the story is being told.</summary>
    void SetTutorialTouchAsExpected();

    /// <summary>Lifts the mist on the map, for a player who has been there.</summary>
    void UpdateSettlementAreaVisibility();
}
