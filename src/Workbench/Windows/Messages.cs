using Engine;
using Engine.Injection;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.SystemMessages;

namespace Workbench.Windows;

/// <summary>Opens each of the system windows.</summary>
public sealed class Messages : Component
{
    [Inject] private ISystemMessages _messages = null!;

    public void NoInternet() => _messages.ShowNoInternetConnection(false).Forget();

    public void Server() => _messages.ShowServerUnavailable().Forget();

    public void Error() => _messages.ShowUnknownError(false).Forget();

    public void LowDisk() => _messages.ShowLowDiskSpace().Forget();

    public void NoDisk() => _messages.ShowNoDiskSpace().Forget();

    /// <summary>Comes when this window is closed.</summary>
    public void Conflict() => _messages.UserStateConflictWindow(new DataProvider()).Forget();

    public void Download()
    {
        IReadOnlyList<IDownloadingPartData> parts = [.. new long[] { 5000000, 1000000, 4000000 }.Select(size => new DownloadingPartData { Size = size })];
        _messages.ShowDownloadingWindow(new DataProvider(parts, new SimpleWindowData(true, true))).Forget();
        Fetch(parts.Cast<DownloadingPartData>()).Forget();
    }

    private static async ValueTask Fetch(IEnumerable<DownloadingPartData> parts)
    {
        foreach (var part in parts)
            while (part.Progress < 1)
            {
                await Wait.NextUpdate();
                part.Progress = Math.Min(1, part.Progress + GameTime.Delta * 0.8f);
            }
    }
}
