using Orvat.Framework;
using Orvat.Framework.SystemMessages;

namespace Tests.Context.Scripts;

/// <summary>Each window counts as closed at once.</summary>
public class MockSystemMessage : ISystemMessages
{
    public Task ShowNoInternetConnection(bool needHidePreviousView) => Task.CompletedTask;

    public Task ShowNoInternetConnection(IDataProvider dataProvider) => Task.CompletedTask;

    public Task ShowServerUnavailable(IDataProvider? dataProvider = null) => Task.CompletedTask;

    public Task ShowUnknownError(bool needHidePreviousView) => Task.CompletedTask;

    public virtual Task ShowLowDiskSpace() => Task.CompletedTask;

    public virtual Task ShowNoDiskSpace() => Task.CompletedTask;

    public Task UserStateConflictWindow(IDataProvider dataProvider) => Task.CompletedTask;

    public Task ShowDownloadingWindow(IDataProvider dataProvider) => Task.CompletedTask;
}
