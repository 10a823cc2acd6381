using System.Runtime.CompilerServices;
using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.HollinOfUsko.LevelsChart.Impl;

namespace Workbench.Levels;

/// <summary>Plays one level after the other, and a lost one again.</summary>
public sealed class LevelStarter : Component
{
    /// <summary>Logged when nothing covers the field of a new level any more.</summary>
    public const string BoardIsSeen = "The whole board is seen";

    private const string BoardsFolder = "boards/";
    private const float PauseBetweenLevels = 1;

    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ICommonMatch3Config _config = null!;
    [Authored] private LevelPools _levelPools = null!;
    private List<LevelAssetData> _levels = [];
    private TextAsset? _level;
    private ExecutionTimer? _opening;

    /// <summary>The level to begin with, by the beginning of its name; it may also be a board that is not in the game. None for the first.</summary>
    public static string? FirstLevel { get; set; }

    /// <summary>A level to play in place of the game's.</summary>
    public static TextAsset? OwnLevel { get; set; }

    /// <summary>Without it, the player stays where the first level ends.</summary>
    public static bool IsEndless { get; set; } = true;

    /// <summary>Chance begins with this number in each game, so that one can be played again.</summary>
    public static ulong? Seed { get; set; }

    /// <summary>Whether the log tells which rules each level breaks, and how long it takes to open.</summary>
    public static bool IsForAuthors { get; set; }

    /// <summary>How many wins in a row the levels begin with, whose bonus waits on the board.</summary>
    public static int WinStreakStage { get; set; }

    protected override void OnStart()
    {
        if (Seed is { } seed)
            _match3Module.OnBeforeStartExternalLevel += () => Randomness.Seed(seed);
        _match3Module.OnM3SceneLoadComplete += TellOfBoard;
        _match3Module.OnUserCanPlay += TakeInput;
        _match3Module.OnSessionWin += OnSessionWin;
        _match3Module.OnAfterSessionDestroy += OnAfterSessionDestroy;
        foreach (var booster in _config.BoostersConfigIds)
            if (!_match3Module.IsBoosterUnlocked(booster))
                _match3Module.SetBoosterUnlockState(booster, true);
        _levels = GetLevels(_levelPools);
        _level = OwnLevel ?? FindFirstLevel(_levelPools);
        Play();
    }

    protected override void OnDestroy()
    {
        _match3Module.OnM3SceneLoadComplete -= TellOfBoard;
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

    private void TakeInput()
    {
        LevelGame.Services.Resolve<Slots>().IsInputForAllSlotsEnabled = true;
        if (_opening is null)
            return;
        _opening.Flash("the player may move");
        _opening.Dispose();
        _opening = null;
        // It reads every piece that there is, for which nobody should wait.
        LevelCheck.Run(_level!);
    }

    private void TellOfBoard()
    {
        Log.Info(BoardIsSeen);
        _opening?.Flash("the board is seen");
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(
        () => (FirstLevel, OwnLevel, IsEndless, Seed, IsForAuthors, WinStreakStage) = (null, null, true, null, false, 0));

    /// <summary>The one that was asked for; where there is none of that name, the program ends.</summary>
    public static TextAsset? FindFirstLevel(LevelPools pools)
    {
        var levels = GetLevels(pools);
        if (FirstLevel is not { } name)
            return Load(levels[0]);
        if (levels.Find(level => level.Name.StartsWith(name, StringComparison.Ordinal)) is { } found)
            return Load(found);
        if (Assets.TryLoad<TextAsset>(BoardsFolder + name, out var board))
            return board;
        Log.Error($"There is no level '{name}', but {string.Join(", ", levels.Select(level => level.Name))}");
        ApplicationEvents.Quit();
        return null;
    }

    private static List<LevelAssetData> GetLevels(LevelPools pools) => [.. pools.LevelPoolsIds.SelectMany(pool => pools.GetPool(pool)!.Levels)];

    private static TextAsset Load(LevelAssetData level) => Assets.Load<TextAsset>(level.AssetReference.AssetId)!;

    private void Play()
    {
        if (_level is null)
            return;
        if (IsForAuthors)
            _opening = new ExecutionTimer($"{_level.Name} opens");
        _match3Module.StartExternalLevel(_level, null).Forget();
    }

    private void OnSessionWin(ILevelSession session) => _level = Load(_levels[(_levels.FindIndex(level => level.Name == _level!.Name) + 1) % _levels.Count]);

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
