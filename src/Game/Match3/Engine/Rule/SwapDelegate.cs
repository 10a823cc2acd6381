namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Tells of a swap by its slots.</summary>
public delegate void SwapDelegate(Slot from, Slot to);
