namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>A chip that the final blast leaves alone.</summary>
public interface INonBlastingChip;
