namespace Orvat.Framework.Gui;

/// <summary>Puts views on the layers of the interface. Windows that wait for an answer go through <see cref="IViewStack"/>.</summary>
public interface IGui : IModule
{
    /// <summary>Makes a view, which stays until it is removed. It is not shown yet.</summary>
    IGuiItem CreateView(SceneObject template, int layerId = 0, ViewOptions options = ViewOptions.None, IDataProvider? dataProvider = null);

    /// <summary>Makes and shows a view that goes when it is hidden.</summary>
    IView ShowView(SceneObject template, int layerId = 0, bool addToStack = false, IDataProvider? dataProvider = null);

    void RemoveView(IView? view);

    IViewSequence CreateViewSequence();

    /// <summary>Reserves a layer beside the named ones.</summary>
    int ObtainNewLayerId();

    void FreeLayerId(int layerId);

    /// <summary>Whether a cut-out takes more than is tolerated from one of the sides.</summary>
    bool IsSafeScreenViewState(ScreenSide sidesToCheck, SafeScreenToleranceData toleranceData);
}
