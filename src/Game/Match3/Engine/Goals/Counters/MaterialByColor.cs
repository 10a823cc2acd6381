namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>How numbers of a colour are written.</summary>
public record struct MaterialByColor(ItemColor ItemColor, TextStyle? Material);
