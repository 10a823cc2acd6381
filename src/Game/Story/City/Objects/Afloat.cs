namespace Orvat.DeveVudodad.City;

/// <summary>Marks what stands in the water, or swims there.</summary>
public sealed class Afloat : Component;
