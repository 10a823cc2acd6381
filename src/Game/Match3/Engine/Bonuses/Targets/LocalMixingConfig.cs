namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>How one activation of a bonus chooses its targets. As itself it strikes one slot.</summary>
public class LocalMixingConfig;
