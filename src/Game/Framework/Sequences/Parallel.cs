namespace Orvat.Framework.Core;

/// <summary>Starts its steps together and is complete when the last of them is.</summary>
public sealed class Parallel : ActionTask
{
    private readonly List<ActionTask> _elements = [];

    public void Add(ActionTask element) => _elements.Add(element);

    public override void Execute()
    {
        InvokeStart();
        if (_elements.Count == 0)
        {
            InvokeComplete();
            return;
        }
        foreach (var element in _elements.ToArray())
        {
            element.OnElementComplete += OnComplete;
            element.Execute();
        }
    }

    private void OnComplete(ActionTask element)
    {
        element.OnElementComplete -= OnComplete;
        _elements.Remove(element);
        if (_elements.Count == 0)
            InvokeComplete();
    }
}
