using R3;

namespace Orvat.Framework.Gui;

public interface IViewStateHolder
{
    ReadOnlyReactiveProperty<ViewState> State { get; }
}
