namespace Orvat.DeveVudodad.LiveOps;

/// <summary>An event or offer that runs for a while.</summary>
public abstract class BaseLiveOpsAction;
