using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>Plays what the story has chosen for its place, or else the place's own tune.</summary>
public sealed class StoryObjectMusicComponent : FrameworkBehaviour<StoryPointsModule>
{
    [Inject] private ISound _soundModule = null!;
    [Inject] private StoryPointsModule _soModule = null!;

    [Authored] private StoryPointId _storyPointId = default;
    [Authored] private IMusicData? _defoultMusic = null;

    private IMusicData? _musicData;

    protected override void OnStart()
    {
        _musicData = _soModule.CurrentMusicDataBySO.GetValueOrDefault((int)_storyPointId) ?? _defoultMusic;
        if (_musicData is null)
            Log.Exception(new InvalidOperationException($"There is no music for {_storyPointId}"));
        else
            _soundModule.PlayMusic(_musicData);
    }

    protected override void OnDestroy()
    {
        if (_musicData is not null)
            _soundModule.StopMusic(_musicData);
    }
}
