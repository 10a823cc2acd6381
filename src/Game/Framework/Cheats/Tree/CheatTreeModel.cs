namespace Orvat.Framework.Cheats.Impl;

/// <summary>The categories and entries of all pages, and the category that the panel shows. It grows anew whenever a page comes or goes.</summary>
public sealed class CheatTreeModel : IInitializable, IDisposable
{
    private readonly CheatsModule _cheats;
    private readonly CheatsResourcesProvider _resources;
    private readonly SecondWave? _secondWave;
    private readonly List<IBaseCheatsPart> _parts = [];
    private bool _isStarted;

    public CheatTreeModel(CheatsModule cheats, CheatsResourcesProvider resources, SecondWave? secondWave = null)
    {
        (_cheats, _resources, _secondWave) = (cheats, resources, secondWave);
        // The pages of this container announce themselves before the tree is initialised.
        cheats.OnCheatPartBind += Add;
        cheats.OnCheatPartUnbind += Remove;
    }

    /// <summary>Told when the entries of a group were read.</summary>
    public event Action<CheatsGroupItem>? OnCheatsGroupInitialized;

    public CheatNode Root { get; private set; } = new();

    /// <summary>The category that the panel shows, also when it is opened again.</summary>
    public CheatNode Current { get; private set; } = new();

    public bool IsTreeInitialized { get; private set; }

    public void Initialize()
    {
        _isStarted = true;
        CreateTree();
    }

    public void Dispose()
    {
        _cheats.OnCheatPartBind -= Add;
        _cheats.OnCheatPartUnbind -= Remove;
    }

    public void CreateTree() => Grow().Forget();

    public void GoToRoot() => Current = Root;

    public void GoToNodeParent() => Current = Current.Parent ?? Current;

    public void GoToChildNode(string name) => Current = Current.Categories.GetValueOrDefault(name, Current);

    /// <summary>Reads the entries of a group anew, if they may have changed.</summary>
    public void UpdateGroupItem(CheatsGroupItem group)
    {
        if (!group.IsReadOnRequest)
            return;
        group.Read();
        OnCheatsGroupInitialized?.Invoke(group);
    }

    public void UpdateAllUpgradableGroupItems()
    {
        foreach (var group in Root.AllGroups)
            UpdateGroupItem(group);
    }

    /// <summary>Whether there is anything at or below a node. Some groups have entries only at times.</summary>
    public bool HasEntries(CheatNode node) =>
        node.Items.Exists(item => item is not CheatsGroupItem group || HasEntries(group)) || node.Categories.Values.Any(HasEntries);

    private bool HasEntries(CheatsGroupItem group)
    {
        UpdateGroupItem(group);
        return group.Items.Count > 0;
    }

    private void Add(IBaseCheatsPart part)
    {
        if (_parts.Contains(part))
            return;
        _parts.Add(part);
        if (_isStarted)
            CreateTree();
    }

    private void Remove(IBaseCheatsPart part)
    {
        if (_parts.Remove(part) && _isStarted)
            CreateTree();
    }

    private async ValueTask Grow()
    {
        IsTreeInitialized = false;
        var root = Root = Current = new CheatNode();
        // Pages often come together, and what they tell of may still be in the making.
        await Wait.Until(() => _secondWave is not { IsOver: false });
        if (root != Root)
            return;
        foreach (var part in Order())
        {
            // A page at fault costs only its own entries.
            try
            {
                await part.PreInitAsync();
                part.Init();
                foreach (var item in CheatsReader.Read(part))
                    root.Place(item);
            }
            catch (Exception exception)
            {
                Log.Exception(new InvalidOperationException($"{part.GetType().Name} can't tell its entries", exception));
            }
            if (root != Root)
                return;
        }
        IsTreeInitialized = true;
        foreach (var group in root.AllGroups.Where(group => !group.IsReadOnRequest))
            OnCheatsGroupInitialized?.Invoke(group);
    }

    /// <summary>Those that content names come first, in its order.</summary>
    private IBaseCheatsPart[] Order()
    {
        var names = _resources.CheatsPartsOrder;
        return [.. _parts.OrderBy(part => names.IndexOf(part.GetType().Name) is >= 0 and var place ? place : int.MaxValue)];
    }
}
