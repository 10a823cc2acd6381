namespace Engine.Injection;

/// <summary>
/// Begins the services that the start can do without: those that were bound for later, and all who need them. They are made and then initialised as at
/// the start, only one by one. Should anybody need one of them earlier, all begin at once.
/// </summary>
public sealed class SecondWave
{
    private readonly Container _container;
    private readonly List<Binding> _awaiting = [];
    private readonly Queue<Binding> _unmade;
    private Queue<IInitializable>? _uninitialized;
    private bool _isStepping;
    private bool _isStartOver;

    internal SecondWave(Container container)
    {
        _container = container;
        var answers = new Dictionary<Binding, bool>();
        _unmade = new(container.OwnBeginners().Where(binding => Waits(binding, answers)));
        // Who is made on demand must call the others before it is made, for they may ask for it.
        foreach (var binding in container.OwnBindings())
            Waits(binding, answers);
        _awaiting.AddRange(answers.Where(answer => answer.Value).Select(answer => answer.Key));
        _awaiting.ForEach(binding => binding.Awaited = this);
    }

    public bool IsOver { get; private set; }

    /// <summary>The service that ended the waiting before its time.</summary>
    public Type? NeededEarly { get; private set; }

    /// <summary>Makes or initialises one service.</summary>
    public void Step()
    {
        if (IsOver || _isStepping)
            return;
        _isStepping = true;
        if (_unmade.TryDequeue(out var binding))
            Guarded.Run(() => binding.Get());
        else if ((_uninitialized ??= FindUninitialized()).TryDequeue(out var service))
            Guarded.Run(service.Initialize);
        else
            End();
        _isStepping = false;
    }

    public void Finish()
    {
        while (!IsOver && !_isStepping)
            Step();
    }

    /// <summary>Until the others are initialised, the waiting ones can still join them.</summary>
    internal void HurryFor(Type service)
    {
        if (_isStepping)
            return;
        NeededEarly ??= service;
        Log.Info($"No service waits for the second wave any more: {service.Name} is needed");
        if (_isStartOver)
            Finish();
        else
            End();
    }

    internal void EndStart() => _isStartOver = true;

    /// <summary>Whoever needs a waiting service waits as well.</summary>
    private bool Waits(Binding binding, Dictionary<Binding, bool> answers)
    {
        if (answers.TryGetValue(binding, out var known))
            return known;
        answers[binding] = false;
        return answers[binding] = !binding.IsMade
            && (binding.IsLater || binding.Needs.Any(need => _container.OwnBindings(ServiceList.ItemOf(need) ?? need).Any(needed => Waits(needed, answers))));
    }

    private Queue<IInitializable> FindUninitialized()
    {
        var awaiting = _awaiting.Where(binding => binding.IsMade).Select(binding => binding.Get()).ToHashSet(ReferenceEqualityComparer.Instance);
        return new(_container.MadeOwn<IInitializable>().Where(awaiting.Contains));
    }

    private void End()
    {
        IsOver = true;
        _awaiting.ForEach(binding => binding.Awaited = null);
    }
}
