using Orvat.DeveVudodad.Match3;

namespace Orvat.HollinOfUsko.TapToSound.Impl;

/// <summary>Makes way for the settings, which have the same switches, and does not stay for long.</summary>
public sealed class M3TapToSoundButton : TapToSoundButton
{
    [Inject] private TapToSoundResourcesProvider _resources = null!;
    [Inject] private IMatch3Module _match3Module = null!;

    protected override void OnStart()
    {
        base.OnStart();
        _match3Module.OnLevelSettingsOpen += Hide;
        GameTimer.After(_resources.M3TapToSoundDuration, Hide, owner: this);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (Container is not null)
            _match3Module.OnLevelSettingsOpen -= Hide;
    }

    protected override void OnIgnored() { }
}
