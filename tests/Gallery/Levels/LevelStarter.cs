/*
 * Keeps the gallery playing: it starts a level, notes the next one on a win, and starts again
 * after the session is gone. OnStart attaches to the module's events, unlocks the boosters and
 * plays the first level. OnSessionWin only changes the id; OnAfterSessionDestroy leads to Play
 * after a pause, so a level that wasn't won is started again with the same id.
 */
using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Gallery.Levels;

/// <summary>Plays one level after the other, and a lost one again.</summary>
public sealed class LevelStarter : Component
{
    private const float PauseBetweenLevels = 1;

    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ICommonMatch3Config _config = null!;
    [Authored] private Match3ResourcesProvider _resources = null!;
    private string _level = "";

    /// <summary>The level to begin with; none for the first.</summary>
    public static string? FirstLevel { get; set; }

    /// <summary>A level to play in place of the game's.</summary>
    public static TextAsset? OwnLevel { get; set; }

    /// <summary>Without it, the player stays where the first level ends.</summary>
    public static bool IsEndless { get; set; } = true;

    protected override void OnStart()
    {
        _match3Module.OnUserCanPlay += TakeInput;
        _match3Module.OnSessionWin += OnSessionWin;
        _match3Module.OnAfterSessionDestroy += OnAfterSessionDestroy;
        // Only locked boosters are touched, so none is unlocked twice.
        foreach (var booster in _config.BoostersConfigIds)
            if (!_match3Module.IsBoosterUnlocked(booster))
                _match3Module.SetBoosterUnlockState(booster, true);
        _level = FirstLevel ?? _resources.GetAllLevelIds().First();
        Play();
    }

    protected override void OnDestroy()
    {
        _match3Module.OnUserCanPlay -= TakeInput;
        _match3Module.OnSessionWin -= OnSessionWin;
        _match3Module.OnAfterSessionDestroy -= OnAfterSessionDestroy;
    }

    /// <summary>The space bar makes a move.</summary>
    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Space))
            RandomPlayer.TryMove();
    }

    /// <summary>
    /// The slots belong to the running level's container, so they are looked up afresh each time
    /// play can begin.
    /// </summary>
    private static void TakeInput() =>
        Container.Root.Resolve<SceneContextRegistry>().Latest!.Container.Resolve<Slots>().IsInputForAllSlotsEnabled = true;

    private void Play()
    {
        // An own level wins over the id. If neither gives an asset, nothing starts and the log
        // names the ids that exist.
        if ((OwnLevel ?? _resources.GetLevelTextAssetById(_level)) is { } level)
            _match3Module.StartExternalLevel(level, null).Forget();
        else
            Log.Error($"There is no level '{_level}', but {string.Join(", ", _resources.GetAllLevelIds())}");
    }

    private void OnSessionWin(ILevelSession session)
    {
        var levels = _resources.GetAllLevelIds().ToList();
        // Wraps around: after the last of 3 levels comes (2 + 1) % 3 = 0. An id that isn't in the
        // list has index -1 and so leads to the first level too.
        _level = levels[(levels.IndexOf(_level) + 1) % levels.Count];
    }

    private void OnAfterSessionDestroy(ILevelSession session)
    {
        if (IsEndless)
            PlayLater().Forget();
    }

    private async ValueTask PlayLater()
    {
        await Wait.Seconds(PauseBetweenLevels);
        Play();
    }
}
