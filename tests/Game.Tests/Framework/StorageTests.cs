using Orvat.Framework;

namespace Game.Tests.Framework;

public sealed class StorageTests : HostTest
{
    [Fact]
    public void AFolderIsATableOfFiles()
    {
        var path = Path.Combine(Folders.PersistentData, "table");
        var storage = new DataStorage(path);
        Assert.Empty(storage.GetKeys());

        storage.WriteAllText("a", "one");
        storage.Copy("a", "b");
        using (var stream = storage.Write("c"))
            stream.Write("three"u8);
        storage.Remove("a");
        storage.Remove("unknown");

        // What a killed program left half written is no file of the table.
        File.WriteAllText(Path.Combine(path, "b.x.unfinished"), "o");
        var later = new DataStorage(path);
        Assert.Equal(["b", "c"], later.GetKeys().Order());
        Assert.Equal(("one", "three"), (later.ReadAllText("b"), later.ReadAllText("c")));
        Assert.Throws<KeyNotFoundException>(() => later.ReadAllText("a"));
        Assert.False(later.GetFileInfo("a").Exists);
        Assert.Throws<ArgumentException>(() => later.WriteAllText("../a", "out"));
    }

    [Fact]
    public void CachedFilesLieByVersionAndHash()
    {
        var manifest = new CacheData("manifest.json", "h", "1.2");
        manifest.WriteAllText("{}");

        Assert.Equal(Path.Combine(OrvatDataPath.CacheDataPath, "1.2", "manifest.json", "h"), manifest.FilePath);
        Assert.Equal("{}", manifest.ReadAllText());
        manifest.Clear();
        Assert.False(manifest.IsExists());
        Assert.EndsWith(Path.Combine("common_version", "manifest.json", "common_version"), new CacheData("manifest.json", "", null).FilePath);
        Assert.Throws<ArgumentException>(() => new CacheData("manifest.json", "../../h", "1.2"));
    }
}
