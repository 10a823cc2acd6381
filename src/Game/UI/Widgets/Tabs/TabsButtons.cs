using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>A row of tabs, one of which is active: it stands out, and its content is seen. Tabs are counted from 1.</summary>
public class TabsButtons : FrameworkBehaviour<IGui>
{
    /// <summary>How far the active tab stands out from its place, and the others back from theirs.</summary>
    [Authored] private Vector2 _offestTab = Vector2.Zero;
    [Authored] private Vector2 _resizeScale = Vector2.Zero;
    [Authored] private int _firstActiveTab = 1;

    /// <summary>Whether the active tab moves below another object, to be drawn over what covers the others.</summary>
    [Authored] private bool _useLayerUp = false;
    [Authored] private Transform? _layerToSetActive = null;
    [Authored] private Button[] _buttonsTabs = [];

    /// <summary>What each tab shows; the last ones may have nothing.</summary>
    [Authored] private SceneObject[] _transformsButtonsContent = [];

    private readonly Dictionary<Button, Action> _clickHandlers = [];
    private int _indexActiveButton;
    private Vector2[] _defaltTapScale = [];

    public IReadOnlyList<Button> ButtonsTabs => _buttonsTabs;

    public virtual int GetIndexActiveButton() => _firstActiveTab >= 1 && _firstActiveTab <= _buttonsTabs.Length ? _firstActiveTab : 1;

    public virtual bool IsButtonShouldBeInactive(Button button) => false;

    protected override void OnWake()
    {
        base.OnWake();
        _indexActiveButton = GetIndexActiveButton();
        _defaltTapScale = Array.ConvertAll(_buttonsTabs, button => new Vector2(button.Transform.LocalScale.X, button.Transform.LocalScale.Y));
        for (var i = 0; i < _buttonsTabs.Length; i++)
            if (i == _indexActiveButton - 1)
                Activate(i, 1);
            else
                Deactivate(i, 1);
    }

    protected override void OnEnable()
    {
        for (var i = 0; i < _buttonsTabs.Length; i++)
        {
            var button = _buttonsTabs[i];
            if (IsButtonShouldBeInactive(button))
                continue;
            var number = i + 1;
            _clickHandlers[button] = () => OnTabClick(number);
            button.Clicked += _clickHandlers[button];
        }
    }

    protected override void OnDisable()
    {
        foreach (var (button, handler) in _clickHandlers)
            button.Clicked -= handler;
        _clickHandlers.Clear();
    }

    protected void OnTabClick(int number)
    {
        if (number == _indexActiveButton)
            return;
        // Twice the way, because each comes from the other one's place.
        Deactivate(_indexActiveButton - 1, 2);
        Activate(number - 1, 2);
        _indexActiveButton = number;
    }

    private void Activate(int index, int factor)
    {
        foreach (var view in GetViews(index))
            view.Active();
        if (_useLayerUp && _layerToSetActive is not null)
            _buttonsTabs[index].SceneObject.SetParent(_layerToSetActive.SceneObject);
        Place(index, factor * _offestTab, _resizeScale);
        ShowContent(index, true);
    }

    private void Deactivate(int index, int factor)
    {
        foreach (var view in GetViews(index))
            view.Deactivated();
        if (_useLayerUp)
            _buttonsTabs[index].SceneObject.SetParent(SceneObject);
        Place(index, -factor * _offestTab, -_resizeScale);
        ShowContent(index, false);
    }

    private void Place(int index, Vector2 offset, Vector2 resize)
    {
        var tab = _buttonsTabs[index].Transform;
        tab.LocalPosition = new Vector3(tab.LocalPosition.X + offset.X, tab.LocalPosition.Y + offset.Y, 0);
        tab.LocalScale = new Vector3(_defaltTapScale[index] + resize, tab.LocalScale.Z);
    }

    private IReadOnlyList<ITabsButtonsTransformView> GetViews(int index) =>
        _buttonsTabs[index].GetComponent<TabsButtonsView>()?.TransformView ?? [];

    private void ShowContent(int index, bool isShown)
    {
        if (index < _transformsButtonsContent.Length)
            _transformsButtonsContent[index].SetActive(isShown);
    }
}
