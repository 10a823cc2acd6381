using Orvat.Framework.Gui;
using Orvat.Framework.SystemMessages;

namespace Orvat.Framework.Assets.Impl;

/// <summary>Shows the player what is being fetched, and what keeps it from coming.</summary>
public sealed class ProgressVisualizer(Lazy<ISystemMessages> systemMessages, IInternetStatus internetStatus)
{
    private const float SecondsAfterError = 3;

    private readonly List<IDownloadingPartData> _visibleLoadingProcesses = [];
    private Task _downloadWindowTask = Task.CompletedTask;
    private Task _errorWindowTask = Task.CompletedTask;

    /// <summary>Opens the window, or adds to the one that is open.</summary>
    public void Add(IEnumerable<Bundle> bundles)
    {
        if (_downloadWindowTask.IsCompleted)
            _visibleLoadingProcesses.Clear();
        foreach (var bundle in bundles.Where(bundle => !_visibleLoadingProcesses.Exists(shown => shown.Name == bundle.Name)))
            _visibleLoadingProcesses.Add(new DownloadingAssetBundleData(bundle));
        if (_downloadWindowTask.IsCompleted)
            _downloadWindowTask = systemMessages.Value.ShowDownloadingWindow(new DataProvider((IReadOnlyList<IDownloadingPartData>)_visibleLoadingProcesses));
    }

    /// <summary>Over when everything is there, or the player has closed the window.</summary>
    public Task ShowDownloadingWindow(IEnumerable<Bundle> bundles)
    {
        IReadOnlyList<IDownloadingPartData> parts = [.. bundles.Select(bundle => new DownloadingAssetBundleData(bundle))];
        return systemMessages.Value.ShowDownloadingWindow(new DataProvider(parts, new SimpleWindowData(closeButtonVisible: true, outerTapEnable: true)));
    }

    /// <summary>However many downloads fail at a time, there is one window.</summary>
    public Task ShowErrorWindow(WebTransfer? failed) => _errorWindowTask.IsCompleted ? _errorWindowTask = ShowServerUnavailable(failed) : _errorWindowTask;

    private async Task ShowServerUnavailable(WebTransfer? failed)
    {
        if ((await internetStatus.CheckAsync()).HasFlag(InternetStates.NotAvailableInternet))
            await systemMessages.Value.ShowNoInternetConnection(needHidePreviousView: true);
        else
            await systemMessages.Value.ShowServerUnavailable(new DataProvider(failed));
        await Wait.Seconds(SecondsAfterError);
    }
}

/// <summary>A pack's row in the window.</summary>
public sealed class DownloadingAssetBundleData(Bundle bundle) : IDownloadingPartData
{
    public string? Name => bundle.Name;

    public float Progress => bundle.Progress;

    public long Size => bundle.Size;
}
