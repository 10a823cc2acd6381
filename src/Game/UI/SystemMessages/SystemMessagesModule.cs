/*
 * Opens the system windows on the view stack, in the layer CrossScene, with templates from
 * SystemMessagesResourcesProvider. Most calls go straight through Show. The conflict window first
 * waits for the stack to be released, and the downloading window does so only if the player can't
 * close it.
 */
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.Framework.SystemMessages.Impl;

public sealed class SystemMessagesModule(IAssets assets, IViewStack viewStack, SystemMessagesResourcesProvider resourcesProvider) : ISystemMessages
{
    public Task ShowNoInternetConnection(bool needHidePreviousView) =>
        Show(resourcesProvider.NoInternetConnectionView, null, needHidePreviousView);

    public Task ShowNoInternetConnection(IDataProvider dataProvider) => Show(resourcesProvider.NoInternetConnectionView, dataProvider);

    /// <summary>
    /// The default of null stands in the interface, so a call through this class itself has to pass
    /// the argument.
    /// </summary>
    public Task ShowServerUnavailable(IDataProvider? dataProvider) => Show(resourcesProvider.ServerUnavailableWindow, dataProvider);

    public Task ShowUnknownError(bool needHidePreviousView) => Show(resourcesProvider.UnknownErrorWindow, null, needHidePreviousView);

    public Task ShowLowDiskSpace() => Show(resourcesProvider.LowDiskSpaceWindow);

    public Task ShowNoDiskSpace() => Show(resourcesProvider.NoDiskSpaceWindow);

    public async Task UserStateConflictWindow(IDataProvider dataProvider)
    {
        // The wait comes first, so this window isn't laid over one that is still open.
        await viewStack.WaitForStackRelease();
        await Show(resourcesProvider.UserStateConflictWindow, dataProvider);
    }

    public async Task ShowDownloadingWindow(IDataProvider dataProvider)
    {
        // Loaded now, because once the download has begun the window may be among what is missing.
        var reference = resourcesProvider.DownloadingWindowReference;
        // As the method is async, this exception reaches the caller through the returned task and
        // is seen only by those who await it.
        var template = assets.GetAsset(reference) ?? throw new InvalidOperationException($"The window '{reference.AssetId}' is missing");
        // Both ways of closing must be off for the wait. Data without a SimpleWindowData doesn't
        // match, so that window opens at once.
        if (dataProvider.GetData<SimpleWindowData>() is { CloseButtonVisible: false, OuterTapEnable: false })
            await viewStack.WaitForStackRelease();
        await viewStack.ShowModalView(new ViewData(template, LayersId.CrossScene, dataProvider));
    }

    /// <summary>
    /// Hides the previous view unless the caller says otherwise; of the callers here, those with
    /// needHidePreviousView pass their own choice.
    /// </summary>
    private Task Show(TemplateReference window, IDataProvider? dataProvider = null, bool hidesPreviousView = true) =>
        viewStack.ShowModalView(new ViewData(window, LayersId.CrossScene, dataProvider), hidesPreviousView);
}
