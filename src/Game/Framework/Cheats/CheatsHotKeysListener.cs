namespace Orvat.Framework.Cheats.Impl;

/// <summary>Lets keys use the entries of groups that name some, while the panel is closed.</summary>
public sealed class CheatsHotKeysListener(CheatTreeModel tree, ICheats cheats) : IInitializable, IDisposable
{
    private readonly Dictionary<Key, Action?> _actions = [];
    private IDisposable? _frames;

    public void Initialize()
    {
        tree.OnCheatsGroupInitialized += Bind;
        _frames = FrameLoop.Subscribe(FramePhase.Update, Listen);
    }

    public void Dispose()
    {
        tree.OnCheatsGroupInitialized -= Bind;
        _frames?.Dispose();
    }

    public void ClearBindings() => _actions.Clear();

    private void Bind(CheatsGroupItem group)
    {
        foreach (var (key, item) in group.Keys.Zip(group.Items))
            _actions[key] = item.Action as Action;
    }

    private void Listen()
    {
        if (_actions.Count == 0 || cheats.IsWindowVisible.Value)
            return;
        // What a key sets off may bind others.
        foreach (var (_, action) in _actions.Where(bound => Input.WentDown(bound.Key)).ToArray())
            action?.Invoke();
    }
}
