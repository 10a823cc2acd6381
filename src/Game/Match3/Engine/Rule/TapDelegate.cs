namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Tells of a bonus set off by a tap.</summary>
public delegate void TapDelegate(Slot target);
