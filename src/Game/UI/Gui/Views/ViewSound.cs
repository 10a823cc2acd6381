using Orvat.Framework.Sound.Impl;

namespace Orvat.Framework.Gui.Impl;

/// <summary>A sound some seconds after its occasion.</summary>
public sealed class ViewSound
{
    public float SoundDelay { get; set; }

    public SoundData? ViewSoundData { get; set; }
}
