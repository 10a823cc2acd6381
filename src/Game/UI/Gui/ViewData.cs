using Orvat.Framework.Assets;

namespace Orvat.Framework.Gui;

/// <summary>Which view to open, given as a template or by its asset id, on which layer and with which data.</summary>
public readonly record struct ViewData
{
    public ViewData(SceneObject template, IDataProvider? dataProvider = null) : this(template, LayersId.Main, dataProvider)
    {
    }

    public ViewData(SceneObject template, LayersId layerId, IDataProvider? dataProvider = null) : this(template, (int)layerId, dataProvider)
    {
    }

    public ViewData(SceneObject template, int layerId, IDataProvider? dataProvider = null) =>
        (Template, LayerId, DataProvider) = (template, layerId, dataProvider);

    public ViewData(IAssetReference<SceneObject> assetReference, IDataProvider? dataProvider = null)
        : this(assetReference, LayersId.Main, dataProvider)
    {
    }

    public ViewData(IAssetReference<SceneObject> assetReference, LayersId layerId, IDataProvider? dataProvider = null)
        : this(assetReference, (int)layerId, dataProvider)
    {
    }

    public ViewData(IAssetReference<SceneObject> assetReference, int layerId, IDataProvider? dataProvider = null) =>
        (AssetReference, LayerId, DataProvider) = (assetReference, layerId, dataProvider);

    public IAssetReference<SceneObject>? AssetReference { get; }

    public SceneObject? Template { get; }

    /// <summary>One of <see cref="LayersId"/>, or a layer that was handed out.</summary>
    public int LayerId { get; }

    public IDataProvider? DataProvider { get; init; }
}
