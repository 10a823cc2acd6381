using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>The music of the league: one for the lobby, and one for its levels.</summary>
public sealed class TournamentMusicController : FrameworkBehaviour<ISound>
{
    [Inject] private ISound _sound = null!;
    [Inject(Optional = true)] private IChampionsTournament? _championsTournament = null;

    [Inject] private ISideCharacterQuestsLauncher _sideCharacterQuestsLauncher = null!;

    [Authored] private IMusicData _leaderboardMusic = null!;
    [Authored] private ISoundData? _leaderboardAmbientSound = null;
    [Authored] private IMusicData _levelMusic = null!;
    [Authored] private ISoundData? _levelAmbientSound = null;
    [Authored] private float _fade = 0;
    [Authored] private bool _isMusicDestroyed = true;

    public void PlayLeaderboardMusic()
    {
        Stop(_levelMusic, _levelAmbientSound);
        Play(_leaderboardMusic, _leaderboardAmbientSound);
    }

    public void PlayLevelMusic()
    {
        Stop(_leaderboardMusic, _leaderboardAmbientSound);
        Play(_levelMusic, _levelAmbientSound);
    }

    public void Mute()
    {
        Stop(_leaderboardMusic, _leaderboardAmbientSound);
        Stop(_levelMusic, _levelAmbientSound);
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (_championsTournament?.IsActive != true || _sideCharacterQuestsLauncher.IsQuestPlaying())
            SceneObject.Destroy();
    }

    protected override void OnDestroy()
    {
        if (_championsTournament?.IsActive == true)
            Mute();
    }

    private void Play(IMusicData music, ISoundData? ambientSound)
    {
        _sound.PlayMusic(music);
        _sound.PlayAmbientSound(ambientSound);
    }

    private void Stop(IMusicData music, ISoundData? ambientSound)
    {
        _sound.StopMusic(music, _fade, _isMusicDestroyed);
        _sound.StopAmbientSound(ambientSound);
    }
}
