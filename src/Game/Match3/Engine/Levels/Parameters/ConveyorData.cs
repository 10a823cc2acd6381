namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A conveyor of a level.</summary>
public sealed class ConveyorData(int index = 0) : BaseMechanicData(index);
