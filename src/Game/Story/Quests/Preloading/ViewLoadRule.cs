/*
 * Holds one rule for when a view is loaded ahead of time and when it is unloaded, with typed ids
 * for quests and layers.
 */
using Orvat.DeveVudodad.Quests.Data;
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

    public QuestId PreloadClamp { get; set; }

    public QuestId UnloadClamp { get; set; }

    public LayersId Layer { get; set; }

    public ViewOptions ViewOptions { get; set; }

    /// <summary>
    /// Explicit because the typed property has the same name: the record gives a QuestId, the
    /// interface its number.
    /// </summary>
    int IViewLoadRule.PreloadClamp => (int)PreloadClamp;

    int IViewLoadRule.UnloadClamp => (int)UnloadClamp;

    int IViewLoadRule.Layer => (int)Layer;
}
