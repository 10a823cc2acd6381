/*
 * Draws the current node of CheatTreeModel and redraws it when needed. Clicks only move the tree's
 * current node or call the action of an entry; OnUpdate notices the changed node or the stale
 * mark, clears the content and calls Build. Each view is created from a template of
 * CheatsResourcesProvider and filled through ICheatsView.
 */
using Engine.Reactive;
using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Scenes;
using R3;

namespace Orvat.Framework.Cheats.Impl;

/// <summary>Shows one category of the tree: the buttons of those below it, then its entries. It makes way for any window that opens.</summary>
public sealed class CheatsPanel : Component
{
    [Authored] private Button _root = null!;
    [Authored] private Button _parent = null!;
    [Authored] private Button _close = null!;
    [Authored] private Text _path = null!;
    [Authored] private ScrollView _view = null!;

    [Inject] private ICheats _cheats = null!;
    [Inject] private CheatsResourcesProvider _resources = null!;
    [Inject] private CheatTreeModel _tree = null!;
    [Inject] private IScenes _scenes = null!;
    [Inject] private IViewStack _viewStack = null!;

    private CheatNode? _shown;
    private bool _isStale;

    /// <summary>
    /// Only sets a mark, so several calls within a frame cost one rebuild, in the next OnUpdate.
    /// </summary>
    public void RebuildView() => _isStale = true;

    protected override void OnWake()
    {
        _root.Clicked += _tree.GoToRoot;
        _parent.Clicked += _tree.GoToNodeParent;
        _close.Clicked += _cheats.HideCheatsPanel;
        _scenes.OnSetSceneActive += RebuildView;
        // The first value is dropped, so that a window already open doesn't close the panel at
        // once. Null means that no window is there, and is ignored.
        _viewStack.CurrentGuiItem.Skip(1).WhereNotNull().Subscribe(_ => _cheats.HideCheatsPanel()).AddTo(this);
    }

    /// <summary>
    /// The scenes service would otherwise go on calling a destroyed panel.
    /// </summary>
    protected override void OnDestroy() => _scenes.OnSetSceneActive -= RebuildView;

    protected override void OnUpdate()
    {
        // Until the tree is initialized the mark stays set, so the rebuild is put off, not lost.
        if ((_shown == _tree.Current && !_isStale) || !_tree.IsTreeInitialized)
            return;
        // Only another category resets the scrolling; a rebuild of the same one leaves it alone.
        if (_shown != _tree.Current)
            _view.VerticalNormalizedPosition = 1;
        (_shown, _isStale) = (_tree.Current, false);
        var content = _view.Content!.SceneObject;
        foreach (var view in content.Children.ToArray())
            view.DestroyNow();
        Build(_shown, content);
    }

    private void Build(CheatNode node, SceneObject content)
    {
        _root.SceneObject.SetActive(node.Parent is not null);
        _parent.SceneObject.SetActive(node.Parent is not null);
        _path.Value = node.Path;
        // Categories become ordinary button entries, so AddAll can show them too. Those without
        // entries are left out.
        CheatItem[] categories =
        [
            .. node.Categories.Values.Where(_tree.HasEntries)
                .Select(category => new CheatItem("", category.Name, CheatViewType.Default, () => _tree.GoToChildNode(category.Name))),
        ];
        if (categories.Length > 0)
            AddAll(categories, _resources.GroupGridView.Create(content), _ => _resources.CategoryView);
        foreach (var item in node.Items)
        {
            if (item is CheatsGroupItem group)
            {
                // Must come before Items is used, since reading a group replaces that list.
                _tree.UpdateGroupItem(group);
                AddAll(group.Items, _resources.ViewOf(group.ViewType).Create(content), entry => _resources.ViewOf(entry.ViewType));
            }
            else
            {
                AddAll([(CheatItem)item], content, entry => _resources.ViewOf(entry.ViewType));
            }
        }
    }

    private static void AddAll(IEnumerable<CheatItem> items, SceneObject parent, Func<CheatItem, SceneObject> template)
    {
        foreach (var item in items)
        {
            var view = template(item).Create(parent);
            // Each template needs a component that implements ICheatsView.
            view.RequireComponent<ICheatsView>().Init(item);
            if (item.StretchingType != StretchingType.None)
                view.AddComponent<Stretching>().Type = item.StretchingType;
        }
    }
}
