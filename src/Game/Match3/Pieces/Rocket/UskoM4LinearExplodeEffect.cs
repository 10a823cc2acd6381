/*
 * Gives one authored rocket for each side and ends the effect when the match session ends. It
 * listens from wake until its object is destroyed, so an inactive instance hears the event too and
 * is left alone.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A rocket in each of some directions.</summary>
public class UskoM4LinearExplodeEffect : BaseRocketsExplodeEffect
{
    [Authored] private Dictionary<Side, RocketPart> _rockets = [];
    [Authored] private bool _useCustomRocketFlyDuration = false;
    [Authored] private float _customRocketFlyDuration = 0;

    public bool UseCustomRocketFlyDuration => _useCustomRocketFlyDuration;

    protected override float RocketFlyDuration => _useCustomRocketFlyDuration ? _customRocketFlyDuration : base.RocketFlyDuration;

    /// <summary>
    /// A side without an authored rocket gives an empty list.
    /// </summary>
    protected override IReadOnlyList<RocketPart> GetRockets(Side side) => _rockets.TryGetValue(side, out var rocket) ? [rocket] : [];

    protected override void Logic()
    {
        // An effect started after the session's end would wait for an event that has already
        // passed, so the state is checked here as well.
        if (Match3Module.IsSessionEnded)
            OnSessionEnd();
        else
            base.Logic();
    }

    protected override void OnWake()
    {
        base.OnWake();
        Match3Module.OnSessionEnd += OnSessionEnd;
    }

    protected override void OnSceneObjectDestroyed()
    {
        Match3Module.OnSessionEnd -= OnSessionEnd;
        base.OnSceneObjectDestroyed();
    }

    private void OnSessionEnd()
    {
        if (SceneObject.IsActiveSelf)
            Kill();
    }
}
