using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.StoryPoints;

/// <summary>Knows how the objects of the story stand, and the music that goes with it.</summary>
public interface IStoryPointsModule : IModule
{
    /// <summary>By story point.</summary>
    IReadOnlyDictionary<int, IMusicData>? CurrentMusicDataBySO { get; }

    M3MusicData? CurrentM3MusicData { get; }

    int GetObjectStateId(int storyPointId, int objectId);

    void SetObjectStateId(int storyPointId, int objectId, int stateId);
}
