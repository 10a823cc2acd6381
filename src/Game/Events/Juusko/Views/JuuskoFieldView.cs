using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>The ring, and Barbara on it. It knows no rules.</summary>
public sealed class JuuskoFieldView : Component
{
    [Inject] private ISound _soundPlayer = null!;
    [Inject] private IInstantiator _instantiator = null!;

    /// <summary>In their order around the ring.</summary>
    [Authored] private List<JuuskoSectorView> _sectorsViews = [];
    [Authored] private JuuskoSectorLooks _looks = null!;
    [Authored] private Transform _player = null!;
    [Authored] private Transform _playerBody = null!;
    [Authored] private SceneObject _rocketEffect = null!;
    [Authored] private ITweenSequenceData _playerMovingTweenData = null!;
    [Authored] private ITweenSequenceData _playerHopTweenData = null!;
    [Authored] private ITweenSequenceData _playerShowTweenData = null!;

    /// <summary>She tries to get away, and can't.</summary>
    [Authored] private ITweenSequenceData _playerStuckTweenData = null!;
    [Authored] private ISoundData? _playerMovingSoundData = null;
    [Authored] private ISoundData? _playerStuckSoundData = null;
    [Authored] private ISoundData? _rocketFlySoundData = null;
    [Authored] private float _stepSeconds = 0.24f;
    [Authored] private float _rocketSeconds = 2;

    /// <summary>Lies over the sectors, for what flies from one to another.</summary>
    [Authored] private SceneObject _dinamicSectorTransform = null!;
    [Authored] private SceneObject _wanderer = null!;
    [Authored] private ITweenSequenceData _wanderTweenData = null!;
    [Authored] private SceneObject _flyingPoints = null!;
    [Authored] private ITweenSequenceData _upRewardFlyTweenData = null!;
    [Authored] private JuuskoSectorStateView _sectorStateView = null!;
    [Authored] private JuuskoChestStateView _chestStateView = null!;

    private int _previousFieldIndex;

    public Transform Player => _player;

    /// <summary>The chest that waits in the middle.</summary>
    public Transform Chest => _chestStateView.Transform;

    public void SetUp(IReadOnlyList<JuuskoSector> sectors, IReadOnlyList<(JuuskoSectorType Type, int Position)> dynamicSectors, int playerPosition)
    {
        if (sectors.Count != _sectorsViews.Count)
            throw new InvalidOperationException("The number of sectors does not match the configs!");
        for (var i = 0; i < sectors.Count; i++)
            _sectorsViews[i].SetState(i, sectors[i]);
        foreach (var (type, position) in dynamicSectors)
            _sectorsViews[position].SetType(type, isDynamic: true);
        _previousFieldIndex = playerPosition;
        _player.Position = _sectorsViews[playerPosition].Transform.Position;
        _sectorsViews[playerPosition].Land();
        _rocketEffect.SetActive(false);
        _playerShowTweenData.CreateTweenSequence(_playerBody).Play(0);
    }

    /// <summary>One sector further.</summary>
    public async ValueTask MoveAsync(int target, int points, CancellationToken cancellation)
    {
        _soundPlayer.PlaySound(_playerMovingSoundData);
        _sectorsViews[_previousFieldIndex].Leave();
        _previousFieldIndex = target;
        Fly(_playerMovingTweenData, _player, _sectorsViews[target].Transform.Position);
        _playerHopTweenData.CreateTweenSequence(_playerBody).Play(0);
        await Wait.Seconds(_stepSeconds, cancellation: cancellation);
        _sectorsViews[target].Land();
        TakePoints(target, points);
    }

    public ValueTask ActivateAsync(int target, CancellationToken cancellation) => _sectorsViews[target].ActivateAsync(cancellation);

    public ValueTask OverrideTypeAsync(int target, JuuskoSectorType type, CancellationToken cancellation) =>
        _sectorsViews[target].OverrideTypeAsync(type, cancellation);

    /// <summary>What they leave is to be seen again, and what they reach gives way.</summary>
    public async ValueTask MoveDynamicSectorsAsync(
        IReadOnlyList<DynamicSectorMoveData> moves, IReadOnlyList<JuuskoSector> sectors, CancellationToken cancellation)
    {
        foreach (var move in moves)
            _sectorsViews[move.OldPosition].SetType(sectors[move.OldPosition].SectorType, isDynamic: false);
        foreach (var way in moves.Select(move => Wander(move, cancellation)).ToList())
            await way;
    }

    /// <summary>A whole lap over all sectors, slow at its ends.</summary>
    public async ValueTask RocketFlyAsync(IReadOnlyList<SectorRocketMove> sectors, JuuskoHintView hint, CancellationToken cancellation)
    {
        _soundPlayer.PlaySound(_rocketFlySoundData);
        _rocketEffect.SetActive(true);
        var start = _player.Position;
        var passed = -1;
        for (var time = 0f; time < _rocketSeconds; time += GameTime.Delta)
        {
            var way = (1 - MathF.Cos(MathF.PI * time / _rocketSeconds)) / 2 * sectors.Count;
            var next = Math.Min((int)way, sectors.Count - 1);
            var from = next == 0 ? start : _sectorsViews[sectors[next - 1].SectorNumber].Transform.Position;
            _player.Position = Vector3.Lerp(from, _sectorsViews[sectors[next].SectorNumber].Transform.Position, Math.Min(way - next, 1));
            while (passed < next)
            {
                var sector = sectors[++passed];
                _sectorsViews[sector.SectorNumber].ShowAnimShiftFromRocket();
                TakePoints(sector.SectorNumber, sector.MovePoints);
                hint.AddPoints(sector.MovePoints);
            }
            await Wait.NextUpdate(cancellation);
        }
        _player.Position = _sectorsViews[sectors[^1].SectorNumber].Transform.Position;
        _rocketEffect.SetActive(false);
    }

    /// <summary>She stays where she is.</summary>
    public async ValueTask ShowStuckAsync(CancellationToken cancellation)
    {
        _soundPlayer.PlaySound(_playerStuckSoundData);
        await _playerStuckTweenData.PlayAsync(_playerBody, cancellation);
        cancellation.ThrowIfCancellationRequested();
    }

    /// <summary>Only what holds her up has a place in the middle, and what waits to be opened.</summary>
    public void ShowState(JuuskoSectorType type, bool isDynamic, IReadOnlyList<TokenAmountById> rewards)
    {
        if (type.Type == JuuskoSectorTypes.Chest)
        {
            _chestStateView.Show(null);
            _chestStateView.SetRewards(GetChestType(isDynamic), rewards);
        }
        else if (type.Type is JuuskoSectorTypes.Prison or JuuskoSectorTypes.Random)
        {
            _sectorStateView.Show(_looks.Find(type.Type, isDynamic)?.Sprite);
        }
    }

    public async ValueTask HideStateAsync(CancellationToken cancellation)
    {
        await _chestStateView.HideAsync(cancellation);
        await _sectorStateView.HideAsync(cancellation);
    }

    /// <summary>One that drifts along the shore is of another kind.</summary>
    public static TokensChestType GetChestType(bool isDynamic) => isDynamic ? TokensChestType.BpChest2 : TokensChestType.BpChest1;

    private async ValueTask Wander(DynamicSectorMoveData move, CancellationToken cancellation)
    {
        var target = _sectorsViews[move.NewPosition];
        var wanderer = _instantiator.Create(_wanderer, _dinamicSectorTransform);
        wanderer.RequireComponent<Image>().Sprite = _looks.Find(move.DynamicSectorType.Type, isDynamic: true)?.Sprite;
        wanderer.Transform.Position = _sectorsViews[move.OldPosition].Transform.Position;
        Fly(_wanderTweenData, wanderer.Transform, target.Transform.Position);
        await Wait.Seconds(_stepSeconds, cancellation: cancellation);
        wanderer.Destroy();
        target.SetType(move.DynamicSectorType, isDynamic: true);
    }

    private void TakePoints(int sector, int points)
    {
        var label = _instantiator.Create(_flyingPoints, _dinamicSectorTransform);
        label.RequireComponent<Text>().Value = $"+{points}";
        label.Transform.Position = _sectorsViews[sector].Transform.Position;
        _upRewardFlyTweenData.CreateTweenSequence(label.Transform).OnComplete(label.Destroy).Play(0);
    }

    /// <summary>The ends of a flight are read when it begins.</summary>
    private static void Fly(ITweenSequenceData flight, Transform what, Vector3 to)
    {
        var ends = flight.GetValueObject<Orvat.Framework.OrvatTween.ValueObjects.TweenStrikeValueFromObject>();
        ends?.SetStart(what.Position);
        ends?.SetEnd(to);
        flight.CreateTweenSequence(what).Play(0);
    }
}
