namespace Orvat.Framework.Analytics;

/// <summary>Frames a second: at the slowest thousandth, hundredth and tenth of all frames, at their middle, and at the fastest.</summary>
public sealed record FpsData(int Fps01, int Fps1, int Fps10, int Fps50, int Fps100);
