using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

/// <summary>Chooses those of the crowd that are seen, and lets them jump.</summary>
public sealed class LavaPlayers : Component
{
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ISaveStateProvider _save = null!;
    [Inject] private ILavaQuest _model = null!;
    [Inject] private LavaQuestResources _resources = null!;

    /// <summary>After each survivor's jump; the default for the rest.</summary>
    [Authored] private List<float> _playersJumpsDelays = [];
    [Authored] private float _playerJumpDefaultDelay = 0.12f;
    [Authored] private float _delayBeforeDeadJumps = 0.5f;
    [Authored] private List<float> _deadJumpsDelays = [];
    [Authored] private float _deadJumpDefaultDelay = 0.25f;

    /// <summary>When so few fall, a few more do, or there would be nothing to see.</summary>
    [Authored] private int _lowDeadPlayersThreshold = 1;
    [Authored] private int _lowDeadPlayersAddition = 2;
    [Authored] private List<AdditionalDeadPlayersData> _additionalDeadPlayers = [];

    private readonly List<LavaPlayer> _alivePlayers = [];
    private readonly List<LavaPlayer> _deadPlayers = [];

    /// <param name="players">All who were in at the beginning of the step, the later ones preferred.</param>
    public List<PlayerViewData> SelectPlayersToShow(IReadOnlyList<PlayerViewData> players, bool needShowProgress, int startStep)
    {
        var startLimit = GetPlayersLimit(players.Count, startStep, isStartIsland: true);
        var finishLimit = needShowProgress ? GetPlayersLimit(players.Count(player => !player.WillDead), startStep + 1, isStartIsland: false) : startLimit;
        _save.LavaQuestSave.VisiblePlayersCount = finishLimit;
        var (deadLimit, addition) = GetDeadLimit(startLimit, finishLimit, needShowProgress, startStep + 1);
        var result = players.Where(player => player.IsCurrentPlayer).Take(1).ToList();
        if (result.Count == 0)
            Log.Exception(new InvalidOperationException("#LavaPlayers# There is no current player in lava quest!"));
        var others = players.Where(player => !player.IsCurrentPlayer).Reverse().ToList();
        if (needShowProgress)
            result.AddRange(others.Where(player => player.WillDead).Take(deadLimit));
        result.AddRange(others.Where(player => !player.WillDead).Take(Math.Max(startLimit + addition - result.Count, 0)));
        return result;
    }

    public void CreatePlayers(IEnumerable<PlayerViewData> players, LavaIsland startIsland)
    {
        foreach (var player in players)
        {
            var figure = _instantiator.Create(_resources.LavaPlayerTemplate, SceneObject).RequireComponent<LavaPlayer>();
            figure.Initialize(player);
            startIsland.PlacePlayerOnFreePosition(figure);
            (figure.WillDead ? _deadPlayers : _alivePlayers).Add(figure);
        }
    }

    /// <param name="onFirstFell">The player comes first, if they are among those who fall in.</param>
    public async ValueTask JumpPlayersAsync(LavaIsland from, LavaIsland to, Action onFirstFell, CancellationToken cancellation)
    {
        if (from == to)
            return;
        from.UpdateBubbleHint(0);
        for (var i = 0; i < _alivePlayers.Count; i++)
        {
            _alivePlayers[i].JumpToIsland(to, cancellation);
            await Wait.Seconds(i < _playersJumpsDelays.Count ? _playersJumpsDelays[i] : _playerJumpDefaultDelay, cancellation: cancellation);
        }
        await Wait.Seconds(_delayBeforeDeadJumps, cancellation: cancellation);
        for (var i = 0; i < _deadPlayers.Count; i++)
        {
            _deadPlayers[i].JumpFromIslandToLava(from, i == 0 ? onFirstFell : null);
            await Wait.Seconds(i < _deadJumpsDelays.Count ? _deadJumpsDelays[i] : _deadJumpDefaultDelay, cancellation: cancellation);
        }
    }

    /// <summary>The next window begins with as many as this one ends with.</summary>
    private int GetPlayersLimit(int count, int step, bool isStartIsland)
    {
        var stored = _save.LavaQuestSave.VisiblePlayersCount;
        if (isStartIsland && stored != 0)
            return stored;
        var limit = Math.Min(count, _model.GetRandomVisiblePlayersLimit(step));
        return isStartIsland || stored == 0 ? limit : Math.Min(limit, stored);
    }

    private (int Limit, int Addition) GetDeadLimit(int startLimit, int finishLimit, bool needShowProgress, int endStep)
    {
        var difference = startLimit - finishLimit;
        if (!needShowProgress)
            return (difference, 0);
        var addition = difference <= _lowDeadPlayersThreshold ? _lowDeadPlayersAddition : 0;
        addition += _additionalDeadPlayers.Where(row => row.Level == endStep).Sum(row => Randomness.Game.Range(row.Addition.Min, row.Addition.Max + 1));
        return (difference + addition, addition);
    }
}

/// <summary>More who fall in with one of the steps.</summary>
public sealed class AdditionalDeadPlayersData
{
    [Authored] private int _level = 0;
    [Authored] private IntRange _addition = new(0, 0);

    public int Level => _level;

    public IntRange Addition => _addition;
}
