namespace Orvat.DeveVudodad.Sound;

/// <summary>A track that is to come back, and how loud it was.</summary>
public readonly record struct MusicCache(IMusicData MusicData, float Volume, float FinalVolume);
