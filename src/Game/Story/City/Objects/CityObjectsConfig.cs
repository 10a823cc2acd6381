using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Where an object of the city stands, and what it is made of.</summary>
public sealed class CityObjectConfig
{
    [Authored] private AssetReference<SceneObject>? _assetReference = null;
    [Authored] private Vector3 _position = Vector3.Zero;

    public IAssetReference<SceneObject>? AssetReference => _assetReference;

    public Vector3 Position => _position;
}

/// <summary>All objects that the story can place in the city.</summary>
public sealed class CityObjectsConfig : DataAsset
{
    [Authored] private IdMap<CityObjectId, CityObjectConfig> _cityObjects = new();

    public IEnumerable<int> AllIds => _cityObjects.Keys.Select(id => (int)id);

    public bool CheckId(int id) => _cityObjects.ContainsKey((CityObjectId)id);

    public CityObjectConfig GetCityObjectConfigById(int id)
    {
        if (id < 0)
            throw new ArgumentException($"Invalid city object id : {id}");
        return _cityObjects.TryGetValue((CityObjectId)id, out var config)
            ? config
            : throw new ArgumentException($"CityObjects doesn't contain key: {id}");
    }
}
