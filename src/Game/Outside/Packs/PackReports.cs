/*
 * Turns what happens to pack downloads into reports. RemoteAssetsAnalytics listens to the events
 * of RemoteLoaderFactory, sends a technical event for a request and its end, and fires a signal on
 * the SignalBus. BindPackEvents maps those signals to the event records at the bottom, adding free
 * disc space and the manifest hash from the container. A request gives a start signal and then a
 * complete or a fail signal; an address that can't be built gives a fail signal alone.
 */
using Orvat.Analytics.Tech;
using Orvat.Framework.Analytics;
using Orvat.Framework.Data;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.Framework.Assets.Impl
{
    /// <summary>A pack is being fetched.</summary>
    public sealed record OnTechDownloadStartSignal(string PackId);

    /// <summary>A pack is there.</summary>
    /// <param name="StepTime">Whole seconds that it took.</param>
    public sealed record OnTechDownloadCompleteSignal(string PackId, int StepTime);

    /// <summary>A pack didn't come.</summary>
    /// <param name="Code">Of the server's answer.</param>
    public sealed record OnTechDownloadFailSignal(string Error, string PackId, int StepTime, int Code);

    /// <summary>Tells of each pack that is asked for: to those who count events, to those who watch over the servers, and to the log.</summary>
    public sealed class RemoteAssetsAnalytics : IDisposable
    {
        /// <summary>
        /// Sent as the code where no server has answered, because the address couldn't be built and
        /// nothing was asked.
        /// </summary>
        private const int RESPONSE_CODE_FOR_BAD_URL = 400;

        private readonly RemoteLoaderFactory _remoteLoaderFactory;
        private readonly SignalBus _signalBus;
        /// <summary>
        /// Null where nobody bound it. Tell then does nothing, but the signals are still fired.
        /// </summary>
        private readonly ITechAnalytics? _techAnalytics;

        public RemoteAssetsAnalytics(
            RemoteLoaderFactory remoteLoaderFactory, BundlesLoaderProvider bundles, SignalBus signalBus, [Inject(Optional = true)] ITechAnalytics? techAnalytics)
        {
            (_remoteLoaderFactory, _signalBus, _techAnalytics) = (remoteLoaderFactory, signalBus, techAnalytics);
            remoteLoaderFactory.OnWebRequestSend += OnSend;
            remoteLoaderFactory.OnWebRequestComplete += OnComplete;
            remoteLoaderFactory.OnTryUseBadUriFormat += OnBadAddress;
            bundles.OnBundleAdded += LogBundle;
        }

        public void Dispose()
        {
            // A method group equals another of the same object and method, so these remove just
            // what the constructor added. A lambda written anew here would remove nothing.
            _remoteLoaderFactory.OnWebRequestSend -= OnSend;
            _remoteLoaderFactory.OnWebRequestComplete -= OnComplete;
            _remoteLoaderFactory.OnTryUseBadUriFormat -= OnBadAddress;
        }

        /// <summary>
        /// Static because the log lines need nothing of this object; the handlers hang on the
        /// bundle itself.
        /// </summary>
        private static void LogBundle(Bundle bundle)
        {
            bundle.OnPreloadComplete += done => Log.Info($"#BUNDLE# Preload {done}");
            bundle.OnLoadComplete += done => Log.Info($"#BUNDLE# Load {done}");
            bundle.OnUnloadComplete += done => Log.Info($"#BUNDLE# Unload {done}");
        }

        /// <summary>
        /// Runs before the transfer starts, so a start is reported even if the server never
        /// answers.
        /// </summary>
        private void OnSend(WebRequestSendInfo info)
        {
            Tell("tech_download_send", [], ("url", info.Url), ("pack_id", info.Bundle.name));
            _signalBus.Fire(new OnTechDownloadStartSignal(info.Bundle.name));
        }

        /// <summary>
        /// Fetch raises this from its finally block, so failed attempts arrive here too.
        /// </summary>
        private void OnComplete(WebRequestCompleteInfo info)
        {
            // The error text decides, not the code: an answer of 200 with an error still counts as
            // failed.
            var isThere = info.ErrorMessage is null;
            Tell(
                isThere ? "tech_download_success" : "tech_download_failed", [new("time_download", info.Time)],
                ("url", info.Url), ("code", $"{info.Code}"), ("pack_id", info.Bundle.name), ("hash", info.Bundle.hash));
            // The signals carry whole seconds, cut and not rounded: 2.9 becomes 2, and anything
            // under a second 0. The technical event above keeps the fraction.
            if (isThere)
                _signalBus.Fire(new OnTechDownloadCompleteSignal(info.Bundle.name, (int)info.Time));
            else
                _signalBus.Fire(new OnTechDownloadFailSignal(info.ErrorMessage!, info.Bundle.name, (int)info.Time, info.Code));
        }

        /// <summary>
        /// The factory raises this while it builds the address, before anything is sent. So no
        /// start signal comes first, and the time is 0.
        /// </summary>
        private void OnBadAddress(string bundleName, string error) => _signalBus.Fire(new OnTechDownloadFailSignal(error, bundleName, 0, RESPONSE_CODE_FOR_BAD_URL));

        /// <summary>
        /// Adds the source and the factory's manifest hash to whatever the caller gives. The code
        /// of an answer travels among the texts, and only the time is a number.
        /// </summary>
        private void Tell(string name, KeyValuePair<string, double>[] numbers, params (string Key, string Value)[] texts) => _techAnalytics?.LogEvent(new TechEvent
        {
            Name = name,
            StringParameters = [.. texts.Select(text => KeyValuePair.Create(text.Key, text.Value)), new("source", "server"), new("content_manifest", _remoteLoaderFactory.ManifestHash)],
            DoubleParameters = numbers,
        });
    }

    public static class PackEvents
    {
        /// <summary>
        /// The container is handed to each handler, so its services are resolved when a signal
        /// comes and not while binding.
        /// </summary>
        public static void BindPackEvents(this Container container)
        {
            container.BindEvent<OnTechDownloadStartSignal, Container>((signal, services) =>
                new TechDownloadStart(signal.PackId, FreeSpace(services), Manifest(services)));
            // Step time and free space are both whole numbers, so the compiler wouldn't notice if
            // they were swapped.
            container.BindEvent<OnTechDownloadCompleteSignal, Container>((signal, services) =>
                new TechDownloadComplete(signal.PackId, signal.StepTime, FreeSpace(services), Manifest(services)));
            // Here the manifest comes before the free space, unlike in the two records above, and
            // the error text after both. Pack, manifest and error are all strings, so keep to the
            // record's order.
            container.BindEvent<OnTechDownloadFailSignal, Container>((signal, services) =>
                new TechDownloadFail(signal.PackId, signal.StepTime, Manifest(services), FreeSpace(services), signal.Error, signal.Code));
        }

        /// <summary>
        /// Asked anew for each event, so the start and the end of one download may carry different
        /// figures.
        /// </summary>
        private static int FreeSpace(Container services) => services.Resolve<IDiscSpaceUtils>().GetAvailableSpace();

        private static string Manifest(Container services) => services.Resolve<IAssetsManifestProvider>().GetManifestHash();
    }
}

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model
{
    /// <summary>A pack is being fetched.</summary>
    /// <param name="FreeSpace">In megabytes.</param>
    [Event("tech_download_start", Firebase = "free_space:s pack_id content_manifest")]
    public sealed record TechDownloadStart(string PackId, int FreeSpace, string ContentManifest) : EventData;

    /// <summary>A pack is there.</summary>
    [Event("tech_download_complete", Firebase = "free_space:s pack_id step_time content_manifest")]
    public sealed record TechDownloadComplete(string PackId, int StepTime, int FreeSpace, string ContentManifest) : EventData;

    /// <summary>A pack didn't come.</summary>
    [Event("tech_download_fail", Firebase = "error free_space:s pack_id step_time code content_manifest")]
    public sealed record TechDownloadFail(string PackId, int StepTime, string ContentManifest, int FreeSpace, string Error, int Code) : EventData;
}
