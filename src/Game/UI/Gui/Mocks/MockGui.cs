using Orvat.Framework.Gui.Impl;

namespace Orvat.Framework.Gui;

/// <summary>Shows nothing, for scenes that are tried out by themselves.</summary>
public class MockGui : IGui
{
    public virtual IGuiItem CreateView(
        SceneObject template, int layerId = 0, ViewOptions options = ViewOptions.None, IDataProvider? dataProvider = null) => new MockView();

    public IView ShowView(SceneObject template, int layerId = 0, bool addToStack = false, IDataProvider? dataProvider = null) => new MockView();

    public Task ShowViewAsync(SceneObject template, int layerId = 0, bool addToStack = false, IDataProvider? dataProvider = null) =>
        Task.CompletedTask;

    public void RemoveView(IView? view)
    {
    }

    public IViewSequence CreateViewSequence() => new MockViewSequence();

    public int ObtainNewLayerId() => 0;

    public void FreeLayerId(int layerId)
    {
    }

    public bool IsSafeScreenViewState(ScreenSide sidesToCheck, SafeScreenToleranceData toleranceData) => true;

    public IHudObject GetHudObjectByID(int id) => new MockHudObject();

    public void RegisterHudObject(int id, IHudObject hudObject)
    {
    }

    public void UnregisterHudObject(int id)
    {
    }

    public bool IsRegistered(int viewId) => true;
}
