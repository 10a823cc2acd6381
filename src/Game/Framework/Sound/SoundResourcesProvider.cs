using Orvat.Framework.Assets;

namespace Orvat.Framework.Sound.Impl;

public sealed class SoundResourcesProvider : DataAsset
{
    [Authored] private float _millisecondSoundBuffer = 100;
    [Authored, SoundBank] private List<AssetReference<TextAsset>> _banks = [];

    /// <summary>How long a sound is not started again.</summary>
    public TimeSpan SoundBufferTimeOffset => TimeSpan.FromMilliseconds(_millisecondSoundBuffer);

    public IReadOnlyList<IAssetReference<TextAsset>> Banks => _banks;
}
