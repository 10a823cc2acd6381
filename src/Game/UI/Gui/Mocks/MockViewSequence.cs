using Orvat.Framework.Core;

namespace Orvat.Framework.Gui;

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
