using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Ends a version that is too old to be played, and says so.</summary>
public sealed class CheckSupportedVersion : LabelledProcess
{
    [Authored] private TemplateReference _checkSupportedVersionView = new();

    [Inject] private RemoteConfig _remoteConfig = null!;
    [Inject] private IViewStack _viewStack = null!;

    public override string NameAnalytics => "CheckSupportedVersion";

    public override bool IsForPlayer => true;

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        if (_remoteConfig.EndsThisVersion)
        {
            await _viewStack.ShowModalView(new ViewData(_checkSupportedVersionView, LayersId.CrossScene));
            ApplicationEvents.Quit();
            await Wait.Until(() => false, ct);
        }
        return null;
    }
}
