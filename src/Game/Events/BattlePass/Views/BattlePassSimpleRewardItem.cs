namespace Orvat.DeveVudodad.BattlePass;

/// <summary>A gift for everybody.</summary>
public sealed class BattlePassSimpleRewardItem : BattlePassRewardItem;
