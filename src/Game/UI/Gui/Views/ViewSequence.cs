using Orvat.Framework.Core;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <inheritdoc cref="IViewSequence"/>
public sealed class ViewSequence : ActionTask, IViewSequence
{
    private readonly Sequence _sequence = new();

    public void Add(IView view, ViewState finalState, Action? onStart = null, Action? onComplete = null) =>
        _sequence.Add(new ViewSequenceElement(view, finalState, onStart, onComplete));

    public override void Execute()
    {
        InvokeStart();
        _sequence.OnElementComplete += Complete;
        _sequence.Execute();
    }

    private void Complete(ActionTask sequence)
    {
        _sequence.OnElementComplete -= Complete;
        InvokeComplete();
    }

    private sealed class ViewSequenceElement(IView view, ViewState finalState, Action? onStart, Action? onComplete)
        : ActionTask(onStart, onComplete)
    {
        public override void Execute()
        {
            InvokeStart();
            var end = finalState is ViewState.Showing or ViewState.Visible ? ViewState.Visible : ViewState.Invisible;
            var state = ((IViewStateHolder)view).State;
            if (state.CurrentValue == end)
            {
                InvokeComplete();
                return;
            }
            state.Skip(1).Where(value => value == end).Take(1).Subscribe(_ => InvokeComplete());
            if (end == ViewState.Visible)
                view.Show();
            else
                view.Hide();
        }
    }
}
