/*
 * Runs as a step of the loading: it lets the version module do its check, then either ends the
 * application or returns null so that loading goes on.
 */
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Welcome;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Ends a version that is too old to be played, and says so.</summary>
public sealed class CheckSupportedVersion : LabelledProcess
{
    [Authored] private TemplateReference _checkSupportedVersionView = new();

    [Inject] private RemoteConfig _remoteConfig = null!;
    [Inject] private ICheckSupportedVersionModule _checkSupportedVersionModule = null!;

    public override string NameAnalytics => "CheckSupportedVersion";

    public override bool IsForPlayer => true;

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        await _checkSupportedVersionModule.Init(new CheckSupportedVersionData(Device.ApplicationVersion, _checkSupportedVersionView), ct);
        // Read only after Init has finished, so the window has had its turn.
        if (_remoteConfig.EndsThisVersion)
        {
            // However the window was closed.
            ApplicationEvents.Quit();
            // The condition is never true, so only cancellation ends this wait. It keeps loading
            // from going on if Quit returns before the application has ended.
            await Wait.Until(() => false, ct);
        }
        return null;
    }
}
