namespace Orvat.Framework.Core;

/// <summary>Runs its steps one after the other and uses them up.</summary>
public sealed class Sequence : ActionTask
{
    private readonly Queue<ActionTask> _elements = [];

    public void Add(ActionTask element) => _elements.Enqueue(element);

    public override void Execute()
    {
        InvokeStart();
        PlayNext();
    }

    private void PlayNext()
    {
        if (!_elements.TryDequeue(out var element))
        {
            InvokeComplete();
            return;
        }
        element.OnElementComplete += OnComplete;
        element.Execute();
    }

    private void OnComplete(ActionTask element)
    {
        element.OnElementComplete -= OnComplete;
        PlayNext();
    }
}
