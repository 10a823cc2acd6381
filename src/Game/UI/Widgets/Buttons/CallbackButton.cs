using Engine.UI;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Lets a button do what the window's data says.</summary>
public sealed class CallbackButton : Component, IDataConsumer
{
    [Authored] private Button? _button = null;

    private Action? _callback;

    public void SetData(IDataProvider? dataProvider) => _callback = dataProvider?.GetData<Action>();

    protected override void OnWake()
    {
        _button ??= SceneObject.RequireComponent<Button>();
        _button.Clicked += Call;
    }

    protected override void OnDestroy() => _button!.Clicked -= Call;

    private void Call() => _callback?.Invoke();
}
