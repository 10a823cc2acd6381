using Engine.Animation;

namespace Orvat.HollinOfUsko.Match3.Impl;

public enum DizeHudState
{
    None = 0,
    Idle = 1,
    Worry = 2,
    Sad = 3,
    Happy = 4,
}

/// <summary>
/// The mood of the figure that watches the level with the player. In each it goes on in one loop, into which small moves slip between two
/// rounds, so that nothing is cut short.
/// </summary>
public sealed class DizeHudAnimationController : Component
{
    [Authored] private SkeletonGraphic _skeletonView = null!;
    [Authored] private int _worryMovesThreshold = 5;
    [Authored] private float _mixDuration = 0.2f;
    [Authored] private string _idle = "";

    /// <summary>Once in a while, by turns.</summary>
    [Authored] private string[] _idleMoves = [];
    [Authored] private FloatRange _idleInterval = new(6, 8);
    [Authored] private string _worry = "";
    [Authored] private string _happyIn = "";
    [Authored] private string _happy = "";
    [Authored] private string _sad = "";

    private float _untilNextMove;
    private int _nextMove;

    public DizeHudState CurrentState { get; private set; }

    private Skeleton Skeleton => _skeletonView.Skeleton;

    /// <summary>A level begins.</summary>
    public void Initialize(int movesLeft)
    {
        CurrentState = DizeHudState.None;
        NotifyMovesLeft(movesLeft);
    }

    /// <summary>Once a level is won or lost its moves count no more.</summary>
    public void NotifyMovesLeft(int movesLeft)
    {
        if (CurrentState is DizeHudState.Happy or DizeHudState.Sad)
            return;
        Enter(movesLeft <= _worryMovesThreshold ? DizeHudState.Worry : DizeHudState.Idle);
    }

    /// <summary>Nobody looks around while the player is busy.</summary>
    public void NotifyPlayerActed() => _untilNextMove = Math.Max(_untilNextMove, _idleInterval.Min);

    public void NotifyLevelWon() => Enter(DizeHudState.Happy);

    public void NotifyLevelFailed() => Enter(DizeHudState.Sad);

    protected override void OnUpdate()
    {
        if (CurrentState != DizeHudState.Idle || _idleMoves.Length == 0 || (_untilNextMove -= GameTime.Delta) > 0)
            return;
        _untilNextMove = Randomness.Looks.Range(_idleInterval.Min, _idleInterval.Max);
        Skeleton.Queue(_idleMoves[_nextMove++ % _idleMoves.Length], mixDuration: _mixDuration);
        Skeleton.Queue(_idle, isLooped: true, mixDuration: _mixDuration);
    }

    private void Enter(DizeHudState state)
    {
        if (state == CurrentState)
            return;
        CurrentState = state;
        _untilNextMove = _idleInterval.Max;
        switch (state)
        {
            case DizeHudState.Idle:
                Skeleton.Play(_idle, isLooped: true, mixDuration: _mixDuration);
                break;
            case DizeHudState.Worry:
                Skeleton.Play(_worry, isLooped: true, mixDuration: _mixDuration);
                break;
            case DizeHudState.Happy:
                Skeleton.Play(_happyIn, mixDuration: _mixDuration);
                Skeleton.Queue(_happy, isLooped: true, mixDuration: _mixDuration);
                break;
            case DizeHudState.Sad:
                Skeleton.Play(_sad, isLooped: true, mixDuration: _mixDuration);
                break;
        }
    }
}
