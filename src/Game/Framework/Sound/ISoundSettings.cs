using Orvat.Framework.Settings;
using R3;

namespace Orvat.Framework.Sound.Impl;

/// <summary>What the player wants to hear.</summary>
public interface ISoundSettings : ISettingsPart
{
    ReactiveProperty<bool> IsSoundEnabled { get; }

    ReactiveProperty<bool> IsMusicEnabled { get; }
}
