using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Reads short sounds ahead, a few each frame. Nobody needs to wait for them before the first scene.</summary>
public sealed class LoadSounds : LabelledProcess
{
    [Inject] private ISound _soundModule = null!;

    public override string NameAnalytics => "LoadSounds";

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        await _soundModule.InitializeBanksAsync();
        return null;
    }
}
