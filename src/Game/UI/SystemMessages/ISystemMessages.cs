namespace Orvat.Framework.SystemMessages;

/// <summary>Opens the windows that speak for the program itself. Each call ends when its window is closed.</summary>
public interface ISystemMessages : IModule
{
    Task ShowNoInternetConnection(bool needHidePreviousView);

    Task ShowNoInternetConnection(IDataProvider dataProvider);

    Task ShowServerUnavailable();

    Task ShowUnknownError(bool needHidePreviousView);

    Task ShowLowDiskSpace();

    Task ShowNoDiskSpace();

    /// <summary>Waits until no window is open, so it must not be awaited by one.</summary>
    Task UserStateConflictWindow(IDataProvider dataProvider);

    /// <summary>A window that the player can't close waits until no other is open.</summary>
    Task ShowDownloadingWindow(IDataProvider dataProvider);
}
