namespace Orvat.DeveVudodad.Match3;

/// <summary>A goal by its name, with its total and the amount collected.</summary>
public record struct TargetData(string Type, int Value, int Progress);
