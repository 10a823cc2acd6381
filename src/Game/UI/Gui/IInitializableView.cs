namespace Orvat.Framework.Gui;

/// <summary>The component that shows and hides a view's object.</summary>
public interface IInitializableView : IView, IViewStateHolder
{
    /// <summary>Brings the object, fresh from its template, into a state. Before that the view has none.</summary>
    void Init(ViewState state);
}
