namespace Orvat.Framework.Sound.Impl;

/// <summary>Makes instances of sound events. An unknown event is an error.</summary>
public interface ISoundManager
{
    SoundInstance CreateInstance(string path);

    SoundInstance CreateInstance(Guid guid);
}
