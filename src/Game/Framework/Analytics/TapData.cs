namespace Orvat.Framework.Analytics;

/// <summary>So many equal touches after each other, in percent of the screen from its upper left corner.</summary>
public sealed record TapData(int X, int Y, int Count, GestureType Type);
