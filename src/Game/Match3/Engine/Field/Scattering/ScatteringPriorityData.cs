namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>How much a scattered chip that must come down from above wants a slot; the greatest is served first.</summary>
public readonly record struct ScatteringPriorityData(bool IsImproved, int Priority, bool IsLowered) : IComparable<ScatteringPriorityData>
{
    public int CompareTo(ScatteringPriorityData other) =>
        IsImproved != other.IsImproved ? IsImproved.CompareTo(other.IsImproved)
        : Priority != other.Priority ? Priority.CompareTo(other.Priority)
        : other.IsLowered.CompareTo(IsLowered);
}
