using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>The music of a scene.</summary>
public sealed class SceneMusic : FrameworkBehaviour<ISound>
{
    [Authored] private MusicData? _musicData = null;

    [Inject] private ISound _module = null!;

    protected override void OnStart() => _module.PlayMusic(_musicData);

    protected override void OnDestroy() => _module?.StopMusic(_musicData);
}
