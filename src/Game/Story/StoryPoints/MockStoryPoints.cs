using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.StoryPoints;

/// <summary>For a game without a story.</summary>
public sealed class MockStoryPoints : IStoryPointsModule
{
    public IReadOnlyDictionary<int, IMusicData>? CurrentMusicDataBySO => null;

    public M3MusicData? CurrentM3MusicData => null;

    public int GetObjectStateId(int storyPointId, int objectId) => -1;

    public void SetObjectStateId(int storyPointId, int objectId, int stateId)
    {
    }
}
