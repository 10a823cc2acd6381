using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>A service that is no event, but has an icon beside the window from which levels start.</summary>
public interface ILevelStartIconSource
{
    ActionHudLocation HudLocation { get; }

    /// <summary>With an <see cref="ILevelStartIcon"/>; none while there is nothing to show.</summary>
    IAssetReference<SceneObject>? GetLevelStartTemplate();
}

/// <summary>Made anew whenever the window opens.</summary>
public interface ILevelStartIcon
{
    /// <param name="from">For the events of windows that open from here.</param>
    /// <param name="windowState">What the window around it does.</param>
    void Initialize(string from, ReadOnlyReactiveProperty<ViewState> windowState);
}
