using R3;

namespace Orvat.Framework.Gui;

/// <summary>Always counts as shown.</summary>
public sealed class MockView : IGuiItem
{
    private readonly ReactiveProperty<ViewState> _state = new(ViewState.Visible);

    public ReadOnlyReactiveProperty<ViewState> State => _state;

    public SceneObject? Instance => null;

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void SetDataProvider(IDataProvider? dataProvider)
    {
    }
}
