namespace Orvat.Framework.Gui;

/// <summary>A view on a layer. Its object may come later and go earlier.</summary>
public interface IGuiItem : IView, IViewStateHolder
{
    SceneObject? Instance { get; }

    void SetDataProvider(IDataProvider? dataProvider);
}
