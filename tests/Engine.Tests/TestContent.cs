namespace Engine.Tests;

/// <summary>Content given as text: mounted at once, with everything static at its first value, until it is disposed.</summary>
public sealed class TestContent : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("content-");

    /// <summary>Each file by its path, such as "ui/button.xml".</summary>
    public TestContent(params (string Path, string Text)[] files)
    {
        foreach (var (path, text) in files)
        {
            var file = Path.Combine(_folder.FullName, path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }
        RunOnce.Run();
        Assets.Mount(SourceFolder.Index(_folder.FullName));
    }

    public string Folder => _folder.FullName;

    public void Dispose() => _folder.Delete(recursive: true);
}
