namespace Engine;

/// <summary>The running components of one phase, in the order in which they were enabled; it may change while it runs.</summary>
internal sealed class ComponentList(ComponentHooks hook)
{
    private readonly List<Component?> _components = [];
    private readonly Dictionary<Component, int> _places = [];
    private bool _hasGaps;
    private bool _isRunning;

    public void Clear()
    {
        _components.Clear();
        _places.Clear();
        _hasGaps = false;
    }

    public void Add(Component component, ComponentHooks hooks)
    {
        if ((hooks & hook) == 0)
            return;
        _places[component] = _components.Count;
        _components.Add(component);
    }

    public void Remove(Component component, ComponentHooks hooks)
    {
        if ((hooks & hook) == 0 || !_places.Remove(component, out var place))
            return;
        _components[place] = null;
        _hasGaps = true;
    }

    /// <summary>Runs the hook of all who were there when the run began.</summary>
    public void Run()
    {
        _isRunning = true;
        var count = _components.Count;
        for (var i = 0; i < count && i < _components.Count; i++)
            _components[i]?.Run(hook);
        _isRunning = false;
        if (_hasGaps)
            CloseGaps();
    }

    private void CloseGaps()
    {
        if (_isRunning)
            return;
        _components.RemoveAll(component => component is null);
        for (var i = 0; i < _components.Count; i++)
            _places[_components[i]!] = i;
        _hasGaps = false;
    }
}
