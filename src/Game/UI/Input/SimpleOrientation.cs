namespace Orvat.Framework.InputModule;

public enum SimpleOrientation
{
    Portrait = 0,
    Landscape = 1,
}
