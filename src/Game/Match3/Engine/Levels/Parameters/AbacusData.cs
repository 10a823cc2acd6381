namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An abacus of a level.</summary>
public sealed class AbacusData(int index = 0) : BaseMechanicData(index);
