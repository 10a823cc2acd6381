namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>An exploder that sends rockets.</summary>
public interface IRocketExploder;
