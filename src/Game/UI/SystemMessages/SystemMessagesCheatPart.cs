/*
 * Adds cheat buttons that open the system windows through ISystemMessages. The download buttons go
 * through Download, which makes up a list of parts, opens the window with it and lets Progress
 * fill the parts one after another.
 */
using Orvat.Framework.Cheats;
using Orvat.Framework.Gui;

namespace Orvat.Framework.SystemMessages.Cheats;

/// <summary>Opens each system window, and plays downloads that never were.</summary>
public sealed class SystemMessagesCheatPart : BaseCheatsPartGeneric<ISystemMessages>
{
    private const string Category = "System/SystemMessages";
    private const float ProgressPerFrame = 0.004f;

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button(Category, "No internet message", () => Module.ShowNoInternetConnection(true).Forget()),
        Button(Category, "Server unavailable message", () => Module.ShowServerUnavailable().Forget()),
        Button(Category, "Unknown error message", () => Module.ShowUnknownError(true).Forget()),
        Button(Category, "Low disk space message", () => Module.ShowLowDiskSpace().Forget()),
        Button(Category, "No disk space message", () => Module.ShowNoDiskSpace().Forget()),
        Button(Category, "Downloading window (stopper)", () => Download([-1, -1, -1, -1, -1])),
        Button(Category, "Downloading window", () => Download([500000, 100000, 100000, 100000, 200000], new SimpleWindowData(true, true))),
    ];

    /// <summary>
    /// A size of -1 stands for a part whose size isn't known. The extra data goes to the window
    /// after the parts.
    /// </summary>
    private void Download(long[] sizes, params object[] data)
    {
        IReadOnlyList<IDownloadingPartData> parts = [.. sizes.Select(size => new DownloadingPartData { Size = size })];
        // The window gets the same part objects that Progress changes. Neither task is awaited,
        // because the window's task ends only when it is closed and the progress has to run
        // meanwhile.
        Module.ShowDownloadingWindow(new DataProvider([parts, .. data])).Forget();
        Progress(parts).Forget();
    }

    /// <summary>A tap completes the part that is on its way.</summary>
    private static async ValueTask Progress(IEnumerable<IDownloadingPartData> parts)
    {
        // The cast is needed to set Progress, which the interface only reads. It holds because
        // Download creates the parts as DownloadingPartData.
        foreach (var part in parts.Cast<DownloadingPartData>())
            while (part.Progress < 1)
            {
                // Without a tap a part takes about 250 updates (1 / 0.004). The wait below follows
                // a tap too, so the next part begins in a later update and isn't completed by the
                // same tap.
                part.Progress = Input.WentDown(MouseButton.Left) ? 1 : Math.Min(1, part.Progress + ProgressPerFrame);
                await Wait.NextUpdate();
            }
    }
}
