using System.Globalization;
using Google.Protobuf;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>Keeps the games that a copy from the server took the place of, should somebody want theirs back.</summary>
public sealed class LocalCopies(IPersistentDataPathManager pathManager)
{
    private const string Prefix = "before-sync-";
    private const string AccountLeftKey = "save_sync_account_left";
    private const int KeptCopies = 3;

    public bool WasAccountLeft
    {
        get => Preferences.GetInt(AccountLeftKey) == 1;
        set => Preferences.Set(AccountLeftKey, value ? 1 : 0);
    }

    public void Keep(SaveState save) => Guarded.Run(() =>
    {
        var folder = new DirectoryInfo(pathManager.PersistentDataPath);
        var newest = string.Create(CultureInfo.InvariantCulture, $"{Prefix}{Device.Now:yyyy-MM-dd-HHmmss}");
        SafeFile.WriteAllBytes(Path.Combine(folder.FullName, newest), save.ToByteArray());
        // Not by their names: older ones have the years of the system's calendar. Those of a clock that was ahead don't push out the newest either.
        var others = folder.GetFiles($"{Prefix}*").Where(copy => copy.Name != newest);
        foreach (var old in others.OrderByDescending(copy => copy.LastWriteTimeUtc).Skip(KeptCopies - 1))
            old.Delete();
    });
}
