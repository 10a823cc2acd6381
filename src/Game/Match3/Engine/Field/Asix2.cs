namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The plane in space on which a cell is laid.</summary>
public enum Asix2
{
    XY = 0,
    XZ = 1,
    YZ = 2,
}
