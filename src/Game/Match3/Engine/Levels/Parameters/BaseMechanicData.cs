namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A mechanic of a level as the editor lists it.</summary>
public abstract class BaseMechanicData(int index) : IComparable<BaseMechanicData>
{
    public int Index { get; set; } = index;

    public int CompareTo(BaseMechanicData? other) => other is null ? 1 : Index - other.Index;
}
