namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A coloured content that takes part in matches.</summary>
public interface IColoredMatchable : IColored;
