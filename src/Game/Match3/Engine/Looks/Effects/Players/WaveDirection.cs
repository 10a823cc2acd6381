namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>How waves run over the field.</summary>
public enum WaveDirection
{
    Row = 0,
    Column = 1,
    DiagonalFromBottom = 2,
    DiagonalFromTop = 3,
}
