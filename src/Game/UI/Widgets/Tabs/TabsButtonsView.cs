namespace Orvat.Framework.Gui.Impl;

/// <summary>What changes on a tab's button when the tab becomes active.</summary>
public sealed class TabsButtonsView : Component
{
    [Authored] private List<ITabsButtonsTransformView> _transformView = [];

    public IReadOnlyList<ITabsButtonsTransformView> TransformView => _transformView;
}
