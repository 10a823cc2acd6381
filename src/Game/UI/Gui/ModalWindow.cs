using Engine.UI;
using R3;

namespace Orvat.Framework.Gui;

/// <summary>A plain window of buttons for developers. Any button closes it.</summary>
public sealed class ModalWindow : Component, IView, IViewStateHolder
{
    [Authored] private SceneObject? _panel = null;
    [Authored] private Text? _title = null;
    [Authored] private Button? _button = null;

    private readonly ReactiveProperty<ViewState> _state = new(ViewState.Invisible);
    private IReadOnlyCollection<ModalWindowParam> _params = [];
    private string _windowName = "";

    public ReadOnlyReactiveProperty<ViewState> State => _state;

    public void SetParams(string windowName, IReadOnlyCollection<ModalWindowParam> windowParams)
    {
        if (windowParams.Count > 0)
            _params = windowParams;
        else
            Log.Warning("Empty buttons collection");
        _windowName = windowName;
    }

    public void Show()
    {
        if (_state.Value == ViewState.Visible)
            return;
        _panel!.SetActive(true);
        _title!.Value = _windowName;
        foreach (var param in _params)
        {
            var button = _button!.Create(_panel);
            button.SceneObject.GetComponentInChildren<Text>()!.Value = param.Name;
            button.Clicked += () => Choose(param);
        }
        _state.Value = ViewState.Visible;
    }

    public void Hide() => SceneObject.Destroy();

    private void Choose(ModalWindowParam param)
    {
        if (param.OnClick is { } onClick)
            onClick();
        else
            Log.Warning($"OnButtonClick for button {param.Name} is null");
        _state.Value = ViewState.Invisible;
    }
}
