using Orvat.HollinOfUsko.Loader.Impl;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Gets it ready, without waiting for that.</summary>
public sealed class FacebookLoaderProcess : LabelledProcess
{
    [Inject] private IFacebook _facebook = null!;

    public override string NameAnalytics => "FacebookLoaderProcess";

    public override ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        _facebook.Initialize();
        return default;
    }
}
