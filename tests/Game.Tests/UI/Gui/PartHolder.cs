using Orvat.Framework.Gui;

namespace Game.Tests.Gui;

/// <summary>Stands for the window that a part belongs to.</summary>
internal sealed class PartHolder : Component
{
    [Authored] private IAnimatedView? _part = null;

    public IAnimatedView Part => _part!;
}
