using Orvat.Framework;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.Saves.Impl;

/// <summary>
/// Takes copies of everything that the game keeps, called samples, and puts them back. They lie beside the folder that they are taken from, and so do their saves as
/// text that one can read and compare.
/// </summary>
public sealed class PersistentDataManager(ISaveStateProvider saves) : IPersistentDataManager
{
    private const int MostTexts = 30;
    private const string NameOfUnnamed = "sample";

    private readonly string _dataPath = Folders.PersistentData;

    public event Action? OnCreateSample;

    /// <summary>Holds the named samples, each in a folder of its name.</summary>
    public string SavedSamplesDirectoryPath => Folders.Make(Path.Combine(_dataPath, "..", "SamplesList"));

    private IDataStore<SaveState> Texts => field ??= new PersistentData().GetFolderDataStore<SaveState>(Path.Combine(_dataPath, "..", "SamplesTexts"), Format.Json);

    /// <summary>Deletes all but the small values that the game keeps by name.</summary>
    public void DeletePersistentDataKeepPrefs() => Empty(_dataPath);

    public void DeletePersistentData()
    {
        DeletePersistentDataKeepPrefs();
        Preferences.Clear();
    }

    /// <summary>Without a name the sample takes the place of the last one without.</summary>
    public void CreateSample(string? sampleName = null)
    {
        Log.Info("Start Create Sample process");
        var sample = PathOf(sampleName);
        Empty(sample);
        Copy(_dataPath, sample);
        Texts.SaveData(saves.GetSave(), sampleName ?? NameOfUnnamed);
        while (Texts.Keys.Count > MostTexts)
            Texts.RemoveOldestKey();
        OnCreateSample?.Invoke();
    }

    public void ReplaceFromSample(string? sampleName = null)
    {
        Log.Info("Start Replace From Sample process");
        var sample = PathOf(sampleName);
        if (!HasSample(sampleName))
            throw new DirectoryNotFoundException($"There is no sample '{Path.GetFileName(sample)}'");
        Empty(_dataPath);
        Copy(sample, _dataPath);
    }

    public bool HasSample(string? sampleName = null) => Directory.Exists(PathOf(sampleName));

    public void DeleteSample(string sampleName)
    {
        Directory.Delete(PathOf(sampleName), recursive: true);
        Texts.RemoveKey(sampleName);
        OnCreateSample?.Invoke();
    }

    private string PathOf(string? sampleName) =>
        sampleName is null ? Path.Combine(_dataPath, "..", NameOfUnnamed) : SafeFile.PathOf(SavedSamplesDirectoryPath, sampleName);

    private static void Empty(string path)
    {
        foreach (var entry in Directory.CreateDirectory(path).EnumerateFileSystemInfos())
            Try(entry.FullName, () =>
            {
                if (entry is DirectoryInfo folder)
                    folder.Delete(recursive: true);
                else
                    entry.Delete();
            });
    }

    private static void Copy(string from, string to)
    {
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
            Try(file, () =>
            {
                var copy = Path.Combine(to, Path.GetRelativePath(from, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy, overwrite: true);
            });
    }

    /// <summary>One file that the system refuses must not cost the others.</summary>
    private static void Try(string path, Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The sample lacks a part, '{path}': {exception.Message}");
        }
    }
}
