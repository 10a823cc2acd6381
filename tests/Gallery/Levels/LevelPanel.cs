/*
 * Shows a panel with the moves left and the goal counters while a level can be played, and hides
 * it when the session is destroyed. The module's events drive it: Show fetches the services of the
 * latest scene, takes over the counters and follows the moves. The handlers stay attached until
 * the component is destroyed, because a hidden panel still has to hear of the next level.
 */
using Engine;
using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using R3;

namespace Gallery.Levels;

/// <summary>Shows the moves and goals of the running level.</summary>
public sealed class LevelPanel : Component
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Authored] private Text _moves = null!;
    [Authored] private SceneObject _goals = null!;
    /// <summary>
    /// A new subscription put in here disposes the one before, so the text follows only the latest
    /// level's moves.
    /// </summary>
    private readonly SerialDisposable _subscription = new();

    protected override void OnStart()
    {
        _match3Module.OnUserCanPlay += Show;
        _match3Module.OnSessionDestroy += Hide;
        Hide(null);
    }

    protected override void OnDestroy()
    {
        _match3Module.OnUserCanPlay -= Show;
        _match3Module.OnSessionDestroy -= Hide;
        _subscription.Dispose();
    }

    private void Show()
    {
        SceneObject.SetActive(true);
        // Chips fly to their counters, so both have to be seen by one camera.
        SceneObject.RequireComponent<Canvas>().Camera = GameCamera.camera;
        var services = Container.Root.Resolve<SceneContextRegistry>().Latest!.Container;
        foreach (var goal in services.Resolve<IMatch3SessionInfoModule>().CurrentSessionInfo!.GetGoals)
        {
            foreach (var counter in goal.GetCurrentCounters())
            {
                counter.SceneObject.SetParent(_goals, ParentMode.KeepLocal);
                counter.Show();
                goal.SubscribeToUpdate(counter);
            }
            // Brings the counters up to date at once, without waiting for the next change.
            goal.ForceUpdateCounters();
        }
        _subscription.Disposable = _match3Module.LevelSession.Value!.Moves.Subscribe(moves => _moves.Value = $"{moves}");
    }

    private void Hide(ILevelSession? session) => SceneObject.SetActive(false, "no level is played");
}
