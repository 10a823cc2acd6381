using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.StoryPoints;

/// <summary>A window that is to open in its turn.</summary>
public readonly record struct CreateViewMetaData(
    SceneObject Template,
    int LayerId,
    ViewOptions ViewOptions = ViewOptions.None,
    IDataProvider? DataProvider = null,
    bool ShowWithDelay = false,
    float ShowDelay = 0,
    Action<IView>? OnViewInited = null);
