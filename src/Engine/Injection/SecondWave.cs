namespace Engine.Injection;

/// <summary>Makes the services of its container that were bound for later, one by one, those of a lower order first.</summary>
public sealed class SecondWave(Container container)
{
    private Queue<Binding>? _left;

    public bool IsOver => Left.Count == 0;

    /// <summary>Complete only after the container was built, so it is read when it is first wanted.</summary>
    private Queue<Binding> Left => _left ??= new(container.LateBindings());

    public void MakeNext()
    {
        if (Left.TryDequeue(out var binding))
            Guarded.Run(() => binding.Get());
    }

    public void Finish()
    {
        while (!IsOver)
            MakeNext();
    }
}
