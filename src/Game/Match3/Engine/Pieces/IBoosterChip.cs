namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>A chip that a booster made.</summary>
public interface IBoosterChip;
