using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.CutScenes;

/// <summary>
/// Plays cut scenes one after the other, in the order in which they were asked for. The scene that is open needs a
/// <see cref="ICutscenePlayer"/>; without one they wait for the next scene that has it.
/// </summary>
public interface ICutScenes : IModule
{
    /// <summary>Told of each cut scene that is over, before the next one begins.</summary>
    event Action<ICutsceneData>? OnCutSceneComplete;

    /// <summary>While it is set, whoever asks for a cut scene hears at once that it is over.</summary>
    bool IsAllCutScenesDisabled { get; set; }

    ReadOnlyReactiveProperty<ICutsceneData?> CurrentCutscene { get; }

    ReadOnlyReactiveProperty<bool> IsPause { get; }

    bool IsPlaying { get; }

    /// <summary>Plays a cut scene after those that wait already. It counts as shown from now on.</summary>
    /// <param name="onComplete">Always called once: also when there is nothing to play, or when it is skipped.</param>
    void StartCutscene(ICutsceneData? cutsceneData, Action? onComplete = null);

    /// <summary>As <see cref="StartCutscene"/>, for those who wait for the end.</summary>
    Task PlayCutscene(ICutsceneData? cutsceneData)
    {
        var end = new TaskCompletionSource();
        StartCutscene(cutsceneData, end.SetResult);
        return end.Task;
    }

    /// <summary>For the player, which hands back the very object that it got.</summary>
    void CutsceneComplete(ICutsceneData completedCutsceneData);

    void SkipCurrentCutscene();
}

/// <summary>A wish for a cut scene. Two of them are two, though they have the same graph.</summary>
public interface ICutsceneData
{
    bool IsEmpty { get; }

    /// <summary>Stays in the player's save as what was shown.</summary>
    string Name { get; }
}

/// <summary>Runs the current cut scene in its scene.</summary>
public interface ICutscenePlayer
{
    string PlayerId { get; }

    /// <summary>That of the one that runs; empty between them.</summary>
    string CutsceneName { get; }

    ReadOnlyReactiveProperty<bool> IsRunning { get; }

    /// <summary>Whether the HUD stays while the cut scene plays.</summary>
    bool NeedLeaveHud { get; }
}
