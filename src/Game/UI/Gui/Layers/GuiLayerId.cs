using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>The authored id of a canvas's layer.</summary>
public sealed class GuiLayerId : Component, IGuiLayerId
{
    [Authored] private int _id = -1;

    private ReactiveProperty<int>? _current;

    public ReadOnlyReactiveProperty<int> Id => _current ??= new ReactiveProperty<int>(_id);
}
