using Engine.Graphs;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Cascades.Impl;

public sealed class CascadeResourcesProvider : DataAsset
{
    [Authored] private List<CascadeResources> _resources = [];

    public IReadOnlyList<CascadeResources> Resources => _resources;

    public CascadeResources? GetResources(string actionName)
    {
        var resources = _resources.Find(resources => resources.ActionName == actionName);
        if (resources is null)
            Log.Exception(new KeyNotFoundException($"#CascadeResourcesProvider# No resources found for action {actionName}"));
        return resources;
    }
}

/// <summary>What belongs to one cascade of the calendar.</summary>
public sealed class CascadeResources
{
    [Authored] private string _actionName = "";
    [Authored] private Dictionary<string, DocumentReference<CascadeConfig>> _cascadeConfigs = [];
    [Authored] private AssetReference<CascadeViewResources> _cascadeViewResources = new();
    [Authored] private AssetReference<Graph> _tutorial = new();

    public string ActionName => _actionName;

    /// <summary>By the toggle's variant.</summary>
    public IReadOnlyDictionary<string, DocumentReference<CascadeConfig>> Configs => _cascadeConfigs;

    public IAssetReference<CascadeViewResources> CascadeViewResourcesReference => _cascadeViewResources;

    /// <summary>A cut scene for whoever sees their first event of this kind.</summary>
    public IAssetReference<Graph> Tutorial => _tutorial;
}

/// <summary>What it looks like.</summary>
public sealed class CascadeViewResources : DataAsset
{
    [Authored] private Sprite? _collectedIconSprite = null;
    [Authored] private Sprite? _lostIconSprite = null;
    [Authored] private AssetReference<WindowTheme> _theme = new();
    [Authored] private string _nameLocalKey = "";
    [Authored] private string _descriptionLocalKey = "";
    [Authored] private AssetReference<SceneObject> _window = new();
    [Authored] private AssetReference<SceneObject> _infoWindow = new();
    [Authored] private AssetReference<SceneObject> _hudIcon = new();
    [Authored] private AssetReference<SceneObject> _levelStartHudIcon = new();

    /// <summary>Rises from the field with the points.</summary>
    public Sprite? CollectedIconSprite => _collectedIconSprite;

    public Sprite? LostIconSprite => _lostIconSprite;

    public IAssetReference<WindowTheme> Theme => _theme;

    public string NameLocalKey => _nameLocalKey;

    public string DescriptionLocalKey => _descriptionLocalKey;

    public IAssetReference<SceneObject> Window => _window;

    public IAssetReference<SceneObject> InfoWindow => _infoWindow;

    public IAssetReference<SceneObject> HudIcon => _hudIcon;

    public IAssetReference<SceneObject> LevelStartHudIcon => _levelStartHudIcon;
}
