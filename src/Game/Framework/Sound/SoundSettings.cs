using Orvat.Framework.Sound.Impl;
using R3;

namespace Orvat.HollinOfUsko.Sound.Data;

public partial class SoundSettings : ISoundSettings, IDisposable
{
    private readonly CompositeDisposable _subscriptions = new();
    private ReactiveProperty<bool>? _soundSwitch;
    private ReactiveProperty<bool>? _musicSwitch;

    ReactiveProperty<bool> ISoundSettings.IsSoundEnabled => _soundSwitch ??= CreateSwitch(IsSoundEnabled, value => IsSoundEnabled = value);

    ReactiveProperty<bool> ISoundSettings.IsMusicEnabled => _musicSwitch ??= CreateSwitch(IsMusicEnabled, value => IsMusicEnabled = value);

    /// <summary>From now on the switches are no longer remembered.</summary>
    public void Dispose() => _subscriptions.Dispose();

    private ReactiveProperty<bool> CreateSwitch(bool value, Action<bool> remember)
    {
        var created = new ReactiveProperty<bool>(value);
        _subscriptions.Add(created.Subscribe(remember));
        return created;
    }
}
