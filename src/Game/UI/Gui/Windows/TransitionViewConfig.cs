namespace Orvat.Framework.Gui.Impl;

/// <summary>The parts with which a window comes or goes.</summary>
public sealed class TransitionViewConfig
{
    public IAnimatedView[] OverrideAnimatedViews { get; set; } = [];

    public bool IsWaitForAllHideAnimations { get; set; }
}
