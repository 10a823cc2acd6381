namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Three indices of a mesh.</summary>
public record struct Triangle(int a, int b, int c);
