using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.ValueObjects;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>The ring, and Barbara on it. It knows no rules.</summary>
public sealed class JuuskoFieldView : Component
{
    [Inject] private ISound _soundPlayer = null!;

    /// <summary>In their order around the ring.</summary>
    [Authored] private List<JuuskoSectorView> _sectorsViews = [];
    [Authored] private Transform _player = null!;
    [Authored] private Transform _playerBody = null!;
    [Authored] private SceneObject _rocketEffect = null!;
    [Authored] private ITweenSequenceData _playerMovingTweenData = null!;
    [Authored] private ITweenSequenceData _playerHopTweenData = null!;
    [Authored] private ITweenSequenceData _playerShowTweenData = null!;
    [Authored] private ISoundData? _playerMovingSoundData = null;
    [Authored] private ISoundData? _rocketFlySoundData = null;
    [Authored] private float _stepSeconds = 0.24f;
    [Authored] private float _rocketSeconds = 2;

    public void SetUp(IReadOnlyList<JuuskoSector> sectors, IReadOnlyList<(JuuskoSectorType Type, int Position)> dynamicSectors, int playerPosition)
    {
        if (sectors.Count != _sectorsViews.Count)
            throw new InvalidOperationException("The number of sectors does not match the configs!");
        for (var i = 0; i < sectors.Count; i++)
            _sectorsViews[i].SetState(i, sectors[i]);
        foreach (var (type, position) in dynamicSectors)
            _sectorsViews[position].SetType(type, isDynamic: true);
        _player.Position = _sectorsViews[playerPosition].Transform.Position;
        _rocketEffect.SetActive(false);
        _playerShowTweenData.CreateTweenSequence(_playerBody).Play(0);
    }

    /// <summary>One sector further.</summary>
    public async ValueTask MoveAsync(int target, CancellationToken cancellation)
    {
        var sector = _sectorsViews[target];
        _soundPlayer.PlaySound(_playerMovingSoundData);
        var ends = _playerMovingTweenData.GetValueObject<TweenStrikeValueFromObject>();
        ends?.SetStart(_player.Position);
        ends?.SetEnd(sector.Transform.Position);
        _playerMovingTweenData.CreateTweenSequence(_player).Play(0);
        _playerHopTweenData.CreateTweenSequence(_playerBody).Play(0);
        await Wait.Seconds(_stepSeconds, cancellation: cancellation);
        sector.Land();
    }

    public ValueTask ActivateAsync(int target, CancellationToken cancellation) => _sectorsViews[target].ActivateAsync(cancellation);

    public ValueTask OverrideTypeAsync(int target, JuuskoSectorType type, CancellationToken cancellation) =>
        _sectorsViews[target].OverrideTypeAsync(type, isDynamic: false, cancellation);

    /// <summary>What they leave is to be seen again, and what they reach gives way.</summary>
    public async ValueTask MoveDynamicSectorsAsync(
        IReadOnlyList<DynamicSectorMoveData> moves, IReadOnlyList<JuuskoSector> sectors, CancellationToken cancellation)
    {
        foreach (var move in moves)
            _sectorsViews[move.OldPosition].SetType(sectors[move.OldPosition].SectorType, isDynamic: false);
        foreach (var move in moves)
            _sectorsViews[move.NewPosition].OverrideTypeAsync(move.DynamicSectorType, isDynamic: true, cancellation).Quietly().Forget();
        await Wait.Seconds(_stepSeconds, cancellation: cancellation);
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
                _sectorsViews[sector.SectorNumber].Land();
                hint.AddPoints(sector.MovePoints);
            }
            await Wait.NextUpdate(cancellation);
        }
        _player.Position = _sectorsViews[sectors[^1].SectorNumber].Transform.Position;
        _rocketEffect.SetActive(false);
    }
}
