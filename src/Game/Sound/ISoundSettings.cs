using Orvat.Framework.Settings;
using R3;

namespace Orvat.Framework.Sound.Impl;

<<<<<<< HEAD
/// <summary>What the player wants to hear.</summary>
=======
/// <summary>What the player wants to hear. Whatever the switches are set to is remembered.</summary>
>>>>>>> main
public interface ISoundSettings : ISettingsPart
{
    ReactiveProperty<bool> IsSoundEnabled { get; }

    ReactiveProperty<bool> IsMusicEnabled { get; }
}
