namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The bonus that strikes a whole colour.</summary>
public interface IRainbowBallBomb;
