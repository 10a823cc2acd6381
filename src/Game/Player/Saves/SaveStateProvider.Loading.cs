using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Orvat.Analytics.Tech;
using Orvat.Framework;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.Saves;

/// <summary>Finds the newest file that can be used, and puts those aside that can't.</summary>
public sealed partial class SaveStateProvider
{
    /// <summary>Files that held no usable document, and are not out of the way yet.</summary>
    private readonly List<string> _unusableFiles = [];

    private static void LogUnusable(string file, string nextFile, SaveState? save) =>
        Log.Error($"{Tag}- Save \"{file}\" is invalid, used save \"{nextFile}\" - {Describe(save)}");

    /// <summary>None if a new document has to begin.</summary>
    private SaveState? LoadNewest()
    {
        if (!Files.ContainsKey(FirstFile) && !Files.ContainsKey(SecondFile) && !Files.ContainsKey(BackupFile))
        {
            Log.Info("#Save load# Created new DefaultSave");
            Report("default");
            return null;
        }
        // A deleted save leaves only its backup, which must not bring it back.
        if (HasSave() && LoadFirstUsable() is { } save)
            return save;
        Log.Exception(new InvalidDataException($"{Tag}Failed to load save, returned default save"));
        Report("default_by_fail");
        return null;
    }

    private SaveState? LoadFirstUsable()
    {
        if (TryLoadCurrentFile("save1", out var save))
            return save;
        LogUnusable(_currentLocalFile, OtherLocalFile, save);
        _currentLocalFile = OtherLocalFile;
        if (TryLoadCurrentFile("save2", out save))
        {
            KeepUnusableFiles();
        }
        else
        {
            LogUnusable(_currentLocalFile, BackupFile, save);
            if (!TryLoadBackup(out save))
            {
                KeepUnusableFiles();
                _troubles.OnNext(SaveTrouble.NewGame);
                return null;
            }
        }
        _troubles.OnNext(SaveTrouble.OlderGame);
        return save;
    }

    private bool TryLoadCurrentFile(string label, [NotNullWhen(true)] out SaveState? save)
    {
        if (!TryLoad(_currentLocalFile, out save))
            return false;
        _newestTime = save.GameProgress.LastSaveTime;
        BackUpCurrentFile();
        Report(label);
        return true;
    }

    /// <summary>
    /// The files that it stands in for keep their names until saves take their places: alone, it would be taken for what is left of a deleted save, if this start is cut off.
    /// </summary>
    private bool TryLoadBackup([NotNullWhen(true)] out SaveState? save)
    {
        if (!TryLoad(BackupFile, out save))
        {
            Log.Error($"{Tag}- Save \"{BackupFile}\" is invalid. Save reset to default");
            return false;
        }
        if (!HasSave())
            _currentLocalFile = OtherLocalFile;
        Report(BackupFile);
        return true;
    }

    /// <summary>A document that lacks a part is no use, but tells what went wrong.</summary>
    private bool TryLoad(string file, [NotNullWhen(true)] out SaveState? save)
    {
        try
        {
            save = Load(file);
        }
        catch (Exception exception)
        {
            Log.Error($"{Tag}- Failed to load save. Exception: {exception.Message}");
            save = null;
        }
        if (save is { IsValid: true })
            return true;
        if (Files.ContainsKey(file))
            _unusableFiles.Add(file);
        return false;
    }

    private SaveState Load(string file)
    {
        var save = Read(file);
        FixSaveStateChanges(save);
        return save;
    }

    private SaveState Read(string file)
    {
        using var stream = Files.Read(file);
        return _marshaller.Read(stream);
    }

    /// <summary>Nothing may be written over what was perhaps only out of reach.</summary>
    private void KeepUnusableFiles()
    {
        foreach (var file in _unusableFiles.ToArray())
        {
            try
            {
                PutAside(file);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                Log.Error($"{Tag}- Save \"{file}\" can't be put aside yet: {exception.Message}");
            }
        }
    }

    private void PutAside(string file)
    {
        if (Files.GetFileInfo(file).Exists)
        {
            var newName = string.Create(CultureInfo.InvariantCulture, $"{file}.unusable-{Device.UtcNow:yyyyMMdd-HHmmss}");
            Files.Rename(file, newName);
            Log.Warning($"{Tag}Save \"{file}\" is called \"{newName}\" now");
        }
        _unusableFiles.Remove(file);
    }

    private void Report(string source)
    {
        _techAnalytics.SaveStateSourceFile = source;
        _techAnalytics.LogEvent(new TechEvent { Name = "tech_load_progress_save_get", StringParameters = [new("save_source", source)] });
    }
}
