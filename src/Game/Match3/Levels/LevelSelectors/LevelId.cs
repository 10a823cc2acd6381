namespace Orvat.DeveVudodad.LevelSelectors.Impl;

/// <summary>A level id of three parts, joined by "_".</summary>
public readonly struct LevelId
{
    public LevelId(string id)
    {
        Id = id;
        ParseLevelId(id, out var selector, out var pack, out var name);
        (LevelSelectorId, LevelPackName, LevelName) = (selector, pack, name);
    }

    public LevelId(string levelSelectorId, string levelPackName, string levelName)
    {
        (LevelSelectorId, LevelPackName, LevelName) = (levelSelectorId, levelPackName, levelName);
        Id = string.Join('_', levelSelectorId, levelPackName, levelName);
    }

    public string Id { get; }

    public string LevelSelectorId { get; }

    public string LevelPackName { get; }

    public string LevelName { get; }

    /// <summary>An id that has not three parts gives three empty ones.</summary>
    public static void ParseLevelId(string id, out string levelSelectorId, out string levelPackName, out string levelName)
    {
        if (id.Split('_') is [var selector, var pack, var name])
        {
            (levelSelectorId, levelPackName, levelName) = (selector, pack, name);
            return;
        }
        levelSelectorId = levelPackName = levelName = "";
        Log.Warning($"#LevelId#LevelId:[{id}] is incorrect");
    }
}
