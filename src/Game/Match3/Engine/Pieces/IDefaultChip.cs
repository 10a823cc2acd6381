namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>The plain chip.</summary>
public interface IDefaultChip;
