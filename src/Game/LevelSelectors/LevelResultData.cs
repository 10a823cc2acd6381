using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.LevelSelectors;

/// <summary>What a won level pays, and the text that names the level as its source.</summary>
public sealed record LevelResultData(ITransaction RewardTransaction, string RewardFrom);
