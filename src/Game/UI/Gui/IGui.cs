using Engine.UI;
using R3;

namespace Orvat.Framework.Gui;

/// <summary>Puts views on the layers of the interface. Windows that wait for an answer go through <see cref="IViewStack"/>.</summary>
public interface IGui : IModule
{
    /// <summary>Makes a view, which stays until it is removed. It is not shown yet.</summary>
    IGuiItem CreateView(SceneObject template, int layerId = 0, ViewOptions options = ViewOptions.None, IDataProvider? dataProvider = null);

    /// <summary>Makes and shows a view that goes when it is hidden, or with its scene.</summary>
    IView ShowView(SceneObject template, int layerId = 0, bool addToStack = false, IDataProvider? dataProvider = null);

    void RemoveView(IView? view);

    IViewSequence CreateViewSequence();

    /// <summary>Reserves a layer beside the named ones.</summary>
    int ObtainNewLayerId();

    void FreeLayerId(int layerId);

    /// <summary>Whether a cut-out takes more than is tolerated from one of the sides.</summary>
    bool IsSafeScreenViewState(ScreenSide sidesToCheck, SafeScreenToleranceData toleranceData);
}

/// <summary>Names the layer that a canvas shows; a negative one is none.</summary>
public interface IGuiLayerId
{
    ReadOnlyReactiveProperty<int> Id { get; }
}

/// <summary>The layers that every scene may show. The numbers say nothing about which lies over which.</summary>
public enum LayersId
{
    Main = 0,
    CrossScene = 1,
    Windows = 2,
    Tutorial = 3,
    HUD = 4,
    Front = 5,
    Cheats = 6,
    PopUp = 7,
}

/// <summary>Something that can have the player's attention: it is asked first about all that happens outside it.</summary>
public interface IFocused
{
    event Action<IFocused>? OnComponentDisabled;

    SceneObject FocusObject { get; }

    /// <summary>Whether a press outside goes on to what lies under it.</summary>
    bool OuterPressed(PointerEvent pointerEvent);

    /// <summary>Whether a release outside goes on to what lies under it.</summary>
    bool OuterReleased(PointerEvent pointerEvent);
}

public interface IOuterTapAvailableChecker
{
    /// <summary>Whether taps outside reach what lies there.</summary>
    bool IsOuterTapAvailable { get; set; }
}

/// <summary>A button that takes its time to answer a tap.</summary>
public interface IResponseButton
{
    event Action? ResponseStarted;

    event Action? ResponseFinished;

    /// <summary>Whether the button can be tapped.</summary>
    bool ResponseState { get; set; }
}
