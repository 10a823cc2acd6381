/*
 * Keeps requested cut scenes in a list and publishes the first as CurrentCutscene, which the
 * player subscribes to. StartCutscene appends a request; the player reports its end through
 * CutsceneComplete, which removes it, runs its callback and publishes the next. The entry last
 * published is held in _current, and it lies outside the list when SetCurrentCutscene played a
 * graph directly.
 */
using Engine.Graphs;
using R3;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <inheritdoc cref="ICutScenes"/>
public sealed class CutScenesModule(ICutScenesSavesPart savesPart, SignalBus signalBus, CutScenesResourcesProvider cutScenesResourcesProvider)
    : ICutScenes, IDisposable
{
    private readonly List<CutsceneInfo> _cutscenes = [];
    private readonly ReactiveProperty<ICutsceneData?> _currentCutscene = new();
    private readonly ReactiveProperty<bool> _isPause = new();
    private CutsceneInfo? _current;
    private bool _isAllCutScenesDisabled;

    public event Action<ICutsceneData>? OnCutSceneComplete;

    public ReadOnlyReactiveProperty<ICutsceneData?> CurrentCutscene => _currentCutscene;

    public ReadOnlyReactiveProperty<bool> IsPause => _isPause;

    public bool IsPlaying { get; private set; }

    public bool IsAllCutScenesDisabled
    {
        get => _isAllCutScenesDisabled;
        set
        {
            // Either value first ends the current scene, callback included. The new value then
            // bears on later calls of StartCutscene.
            SkipCurrentCutscene();
            _isAllCutScenesDisabled = value;
        }
    }

    /// <summary>Whether tutorials stay away.</summary>
    public bool IsTutorialBlocked
    {
        get => cutScenesResourcesProvider.IsTutorialBlocked;
        set => cutScenesResourcesProvider.IsTutorialBlocked = value;
    }

    public void Dispose()
    {
        _currentCutscene.Dispose();
        _isPause.Dispose();
    }

    public void StartCutscene(ICutsceneData? cutsceneData, Action? onComplete = null)
    {
        // The callback runs before this method returns, and nothing is saved or signalled.
        if (cutsceneData is null or { IsEmpty: true } || _isAllCutScenesDisabled)
        {
            onComplete?.Invoke();
            return;
        }
        IsPlaying = true;
        savesPart.AddCutSceneToShown(cutsceneData.Name);
        _cutscenes.Add(new CutsceneInfo(cutsceneData, onComplete));
        PublishFirst();
        signalBus.Fire(new CutSceneStateSignal(cutsceneData.Name, CutSceneState.Start));
    }

    public void CutsceneComplete(ICutsceneData completedCutsceneData)
    {
        // Callbacks see false here even while other scenes wait; Publish sets it again for the
        // next one.
        IsPlaying = false;
        try
        {
            // Matches by reference and takes the first hit. A graph from SetCurrentCutscene is not
            // in the list, so only the event is raised for it.
            if (_cutscenes.Find(cutscene => cutscene.CutSceneData == completedCutsceneData) is { } completed)
            {
                _cutscenes.Remove(completed);
                completed.CompleteAction?.Invoke();
            }
            OnCutSceneComplete?.Invoke(completedCutsceneData);
        }
        finally
        {
            // Whatever went wrong there, those that wait must have their turn.
            PublishFirst();
        }
    }

    public void SkipCurrentCutscene()
    {
        if (_current is not { } skipped)
            return;
        // Publishing null makes a listening player stop its graph, which may complete the entry
        // before this call returns. The check below keeps it from completing twice.
        Publish(null);
        // Between two scenes there is no player that would tell of the end.
        if (_cutscenes.Contains(skipped))
            CutsceneComplete(skipped.CutSceneData);
    }

    public void PlayCurrentCutscene() => _isPause.Value = false;

    public void PauseCurrentCutscene() => _isPause.Value = true;

    /// <summary>Plays a graph at once, whatever waits, and leaves no trace in the save.</summary>
    public void SetCurrentCutscene(Graph graph) => Publish(new CutsceneInfo(new CutsceneDataStruct { Cutscene = graph }, null));

    private void PublishFirst() => Publish(_cutscenes.FirstOrDefault());

    private void Publish(CutsceneInfo? cutscene)
    {
        if (cutscene == _current)
            return;
        _current = cutscene;
        IsPlaying |= cutscene is not null;
        // The property doesn't notify for an equal value, so a second entry with the same data
        // object would otherwise never reach the player.
        if (_currentCutscene.Value == cutscene?.CutSceneData)
            // Asked for twice in a row by the same object.
            _currentCutscene.ForceNotify();
        else
            _currentCutscene.Value = cutscene?.CutSceneData;
    }

    /// <summary>
    /// A class without its own equality, so two requests sharing one data object remain separate
    /// entries.
    /// </summary>
    private sealed class CutsceneInfo(ICutsceneData cutSceneData, Action? completeAction)
    {
        public ICutsceneData CutSceneData => cutSceneData;

        public Action? CompleteAction => completeAction;
    }
}
