namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>What waves do differently.</summary>
[Flags]
public enum WaveOptions
{
    None = 0,
    InverseOrder = 1,
    OnlyActive = 2,
}
