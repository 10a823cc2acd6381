using Orvat.Framework.Assets;

namespace Orvat.Framework.Gui.Impl;

/// <summary>The parts with which a window comes or goes.</summary>
public sealed class TransitionViewConfig
{
    public IAnimatedView[] OverrideAnimatedViews { get; set; } = [];

    public bool IsWaitForAllHideAnimations { get; set; }
}

/// <summary>How a window hands over from or to another one.</summary>
public sealed class TransitionViewConfigByTemplate
{
    /// <summary>The other window, or the own one for closing by itself.</summary>
    public TemplateReference? Template { get; set; }

    public TransitionViewConfig TransitionViewConfig { get; set; } = new();
}
