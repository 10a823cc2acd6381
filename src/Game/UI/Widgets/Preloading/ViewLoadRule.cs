using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <inheritdoc cref="IViewLoadRule"/>
public sealed record ViewLoadRule : IViewLoadRule
{
    [PreloadedViewId]
    public int PreloadedObjectId { get; set; }

    public bool IsAlwaysLoaded { get; set; }

    public TriggerType PreloadTriggerType { get; set; }

    public TriggerType UnloadTriggerType { get; set; }

    public int PreloadClamp { get; set; }

    public int UnloadClamp { get; set; }

    public LayersId Layer { get; set; }

    public ViewOptions ViewOptions { get; set; }

    int IViewLoadRule.Layer => (int)Layer;
}
