using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>A tile among the goods that sells nothing, but does what the shop gave it to do.</summary>
public sealed class CallbackTile : Component, IDataConsumer
{
    [Authored] private Button _button = null!;

    private Action? _onClick;

    public void SetData(IDataProvider? dataProvider) => _onClick = dataProvider?.GetData<Action>();

    protected override void OnWake() => _button.Clicked += OnClick;

    protected override void OnDestroy() => _button.Clicked -= OnClick;

    private void OnClick() => _onClick?.Invoke();
}
