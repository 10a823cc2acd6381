using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.LevelSelectors;

/// <summary>What the panel of a completed level has to carry out once the player has seen it.</summary>
public readonly record struct LevelResultData(ITransaction RewardTransaction, string RewardFrom);
