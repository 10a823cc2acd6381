namespace Orvat.Framework.Assets.Impl;

/// <summary>Finds installed assets by their ids, and scenes by theirs. What is not there is logged each time it is asked for.</summary>
public sealed class ObjectLinkage
{
    private readonly HashSet<string> _scenes = [.. Engine.Scenes.InBuild];

    public bool Contains(string assetId) => Engine.Assets.Contains(assetId) && !_scenes.Contains(assetId);

    public T? GetAsset<T>(string assetId) where T : class
    {
        if (Contains(assetId))
            return Engine.Assets.Load<T>(assetId);
        LogMissing(assetId);
        return null;
    }

    /// <summary>The path by which the engine knows the scene.</summary>
    public string? GetSceneId(string guid)
    {
        if (_scenes.Contains(guid))
            return guid;
        LogMissing(guid);
        return null;
    }

    private static void LogMissing(string guid) => Log.Error($"Guid {guid} wasn't found");
}
