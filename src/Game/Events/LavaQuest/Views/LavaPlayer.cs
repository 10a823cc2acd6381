using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.UserAvatars;
using Orvat.Framework;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

/// <param name="WillDead">Falls in with the step that is shown.</param>
public sealed record PlayerViewData(bool IsCurrentPlayer, string AvatarUrl, bool WillDead)
{
    public PlayerViewData(PlayerData player, bool willDead) : this(player.IsCurrentPlayer, player.AvatarUrl, willDead)
    {
    }
}

/// <summary>Somebody on the way across. Who falls in comes up with a swim ring.</summary>
public sealed class LavaPlayer : FrameworkBehaviour<IUserProfile>
{
    [Inject] private IUserProfile _userProfile = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private Transform _avatarContainer = null!;
    [Authored] private Transform _rotationContainer = null!;
    [Authored] private SceneObject _botFrame = null!;
    [Authored] private SceneObject _currentPlayerFrame = null!;
    [Authored] private ITweenSequenceData _jumpTween = null!;
    [Authored] private ITweenSequenceData _failJumpTween = null!;

    /// <summary>Up and down again, on the way of both.</summary>
    [Authored] private ITweenSequenceData _hopTween = null!;

    /// <summary>In degrees a second.</summary>
    [Authored] private FloatRange _failJumpRotationSpeed = new(360, 720);
    [Authored] private ITweenSequenceData _deathAnimation = null!;

    /// <summary>Seen from the fall on.</summary>
    [Authored] private SceneObject _swimRing = null!;
    [Authored] private ISoundData? _jumpSound = null;
    [Authored] private ISoundData? _botFailJumpSound = null;
    [Authored] private ISoundData? _playerFailJumpSound = null;

    /// <summary>As long as the jump.</summary>
    [Authored] private float _jumpReparentDelaySeconds = 0.25f;

    private PlayerViewData _playerData = new(false, "", false);
    private float _failJumpRotationSpeedResult;

    public bool WillDead => _playerData.WillDead;

    public void Initialize(PlayerViewData playerData)
    {
        _playerData = playerData;
        _userProfile.InstantiateAvatar(playerData.AvatarUrl, _avatarContainer);
        _currentPlayerFrame.SetActive(playerData.IsCurrentPlayer);
        _botFrame.SetActive(!playerData.IsCurrentPlayer);
        _swimRing.SetActive(false);
    }

    public void JumpToIsland(LavaIsland island, CancellationToken cancellation)
    {
        var (index, place) = island.ReserveNextFreePosition();
        _sound.PlaySound(_jumpSound);
        Fly(_jumpTween, place);
        Land(island, index, cancellation).Quietly().Forget();
    }

    /// <param name="onFell">Called as they touch the soup.</param>
    public void JumpFromIslandToLava(LavaIsland island, Action? onFell)
    {
        _sound.PlaySound(_playerData.IsCurrentPlayer ? _playerFailJumpSound : _botFailJumpSound);
        _failJumpRotationSpeedResult = Randomness.Game.Range(_failJumpRotationSpeed.Min, _failJumpRotationSpeed.Max);
        Fly(_failJumpTween, island.ReserveNextFreeDeadPosition()).OnComplete(() =>
        {
            DrownInLava();
            onFell?.Invoke();
        });
    }

    protected override void OnUpdate()
    {
        if (_failJumpRotationSpeedResult != 0)
            _rotationContainer.LocalRotation += new Vector3(0, 0, _failJumpRotationSpeedResult * GameTime.Delta);
    }

    private ITweenSequence Fly(ITweenSequenceData flight, Transform place)
    {
        var ends = flight.GetValueObject<Orvat.Framework.OrvatTween.ValueObjects.TweenStrikeValueFromObject>();
        ends?.SetStart(Transform.Position);
        ends?.SetEnd(place.Position);
        _hopTween.CreateTweenSequence(_rotationContainer).Play(0);
        return flight.CreateTweenSequence(Transform).Play(0);
    }

    private async ValueTask Land(LavaIsland island, int index, CancellationToken cancellation)
    {
        await Wait.Seconds(_jumpReparentDelaySeconds, cancellation: cancellation);
        island.PlacePlayerOnPosition(this, index);
    }

    private void DrownInLava()
    {
        _failJumpRotationSpeedResult = 0;
        _rotationContainer.LocalRotation = Vector3.Zero;
        _swimRing.SetActive(true);
        _deathAnimation.CreateTweenSequence(Transform).Play(0);
    }
}
