namespace Orvat.Framework.Gui.Impl;

/// <summary>Beside a view that leaves in sight what lies behind it: for its sake no backdrop comes.</summary>
public sealed class ClearView : Component;
