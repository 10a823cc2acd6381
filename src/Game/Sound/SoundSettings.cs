using R3;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Settings that nobody stores.</summary>
public sealed class SoundSettings : ISoundSettings
{
    public ReactiveProperty<bool> IsSoundEnabled { get; } = new(true);

    public ReactiveProperty<bool> IsMusicEnabled { get; } = new(true);
}
