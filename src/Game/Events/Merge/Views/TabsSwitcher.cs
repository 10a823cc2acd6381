using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Shows either the table or the shelves.</summary>
public sealed class TabsSwitcher : Component
{
    [Inject] private IMergeAnalyticsLogger _analyticsLogger = null!;
    [Inject] private IMergeDragAndInput _mergeInput = null!;

    [Authored] private Button _showFieldButton = null!;
    [Authored] private Button _showCollectionButton = null!;
    [Authored] private TweenView _field = null!;
    [Authored] private TweenView _collection = null!;

    public bool IsFieldOpen { get; private set; } = true;

    public void ShowCollection()
    {
        _analyticsLogger.OpenCollection();
        Show(isField: false);
    }

    public void ShowField()
    {
        _analyticsLogger.OpenBoard();
        Show(isField: true);
    }

    protected override void OnWake()
    {
        _field.Init(ViewState.Visible);
        _collection.Init(ViewState.Invisible);
        _showFieldButton.SceneObject.SetActive(false);
        _showFieldButton.Clicked += ShowField;
        _showCollectionButton.Clicked += OnShowCollectionClick;
    }

    private void OnShowCollectionClick()
    {
        if (_mergeInput is { IsInputEnabled: true, IsAnyCardDragging: false })
            ShowCollection();
    }

    private void Show(bool isField)
    {
        IsFieldOpen = isField;
        _showFieldButton.SceneObject.SetActive(!isField);
        _showCollectionButton.SceneObject.SetActive(isField);
        var (shown, hidden) = isField ? (_field, _collection) : (_collection, _field);
        hidden.Hide();
        shown.Show();
    }
}
