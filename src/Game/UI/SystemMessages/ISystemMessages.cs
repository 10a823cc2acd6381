using Orvat.Framework.Analytics;

namespace Orvat.Framework.SystemMessages;

/// <summary>Opens the windows that speak for the program itself. Each call ends when its window is closed.</summary>
public interface ISystemMessages : IModule
{
    Task ShowNoInternetConnection(bool needHidePreviousView);

    Task ShowNoInternetConnection(IDataProvider dataProvider);

    Task ShowServerUnavailable(IDataProvider? dataProvider = null);

    Task ShowUnknownError(bool needHidePreviousView);

    Task ShowLowDiskSpace();

    Task ShowNoDiskSpace();

    /// <summary>Waits until no window is open, so it must not be awaited by one.</summary>
    Task UserStateConflictWindow(IDataProvider dataProvider);

    /// <summary>A window that the player can't close waits until no other is open.</summary>
    Task ShowDownloadingWindow(IDataProvider dataProvider);
}

/// <summary>One file of a download.</summary>
public interface IDownloadingPartData
{
    string? Name { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }

    /// <summary>In bytes; below 1 when it isn't known.</summary>
    long Size { get; }
}

public sealed class DownloadingPartData : IDownloadingPartData
{
    public string? Name { get; set; }

    public float Progress { get; set; }

    public long Size { get; set; } = -1;
}

/// <summary>Something happened to a system window, such as "close".</summary>
public sealed record SystemMessageSignal(string Type, int StepTime, IReadOnlyList<TapData> TapInfo, string Name);
