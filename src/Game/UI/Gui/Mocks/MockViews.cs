using Orvat.Framework.Core;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Orvat.Framework.Gui;

/// <summary>Always counts as shown.</summary>
public sealed class MockView : IGuiItem
{
    private readonly ReactiveProperty<ViewState> _state = new(ViewState.Visible);

    public ReadOnlyReactiveProperty<ViewState> State => _state;

    public SceneObject? Instance => null;

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void SetDataProvider(IDataProvider? dataProvider)
    {
    }
}

public sealed class MockViewSequence : IViewSequence
{
#pragma warning disable CS0067 // It never runs.
    public event Action<ActionTask>? OnElementComplete;
#pragma warning restore CS0067

    public void Add(IView view, ViewState finalState, Action? onStart = null, Action? onComplete = null)
    {
    }

    public void Execute()
    {
    }
}

/// <summary>Has no object.</summary>
public sealed class MockHudObject : IHudObject
{
    public SceneObject Instance => null!;
}
