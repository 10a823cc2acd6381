using Orvat.Framework.Cheats;
using Orvat.Framework.Gui;

namespace Orvat.Framework.SystemMessages.Cheats;

/// <summary>Opens each system window, and plays downloads that never were.</summary>
public sealed class SystemMessagesCheatPart(ICheats cheats) : BaseCheatsPartGeneric<ISystemMessages>(cheats)
{
    private const float ProgressPerFrame = 0.004f;

    public CheatItem NoInternetMessage() => Item("No internet message", () => Module.ShowNoInternetConnection(true).Forget());

    public CheatItem ServerUnavailableMessage() => Item("Server unavailable message", () => Module.ShowServerUnavailable().Forget());

    public CheatItem UnknownErrorMessage() => Item("Unknown error message", () => Module.ShowUnknownError(true).Forget());

    public CheatItem LowDiskSpaceMessage() => Item("Low disk space message", () => Module.ShowLowDiskSpace().Forget());

    public CheatItem NoDiskSpaceMessage() => Item("No disk space message", () => Module.ShowNoDiskSpace().Forget());

    public CheatItem DownloadingWindowStopper() => Item("Downloading window (stopper)", () => Download([-1, -1, -1, -1, -1]));

    public CheatItem DownloadingWindow() =>
        Item("Downloading window", () => Download([500000, 100000, 100000, 100000, 200000], new SimpleWindowData(true, true)));

    private void Download(long[] sizes, params object[] data)
    {
        IReadOnlyList<IDownloadingPartData> parts = [.. sizes.Select(size => new DownloadingPartData { Size = size })];
        Module.ShowDownloadingWindow(new DataProvider([parts, .. data])).Forget();
        Progress(parts).Forget();
    }

    /// <summary>A tap completes the part that is on its way.</summary>
    private static async ValueTask Progress(IEnumerable<IDownloadingPartData> parts)
    {
        foreach (var part in parts.Cast<DownloadingPartData>())
            while (part.Progress < 1)
            {
                part.Progress = Input.WentDown(MouseButton.Left) ? 1 : Math.Min(1, part.Progress + ProgressPerFrame);
                await Wait.NextUpdate();
            }
    }

    private CheatItem Item(string name, Action action) => new()
    {
        Name = name,
        Path = "System/SystemMessages",
        ClassInstance = this,
        Action = action,
    };
}
