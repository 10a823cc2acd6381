using Engine.Graphs;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.InputModule;
using R3;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Leads the <see cref="GraphRunner"/> beside it through the current cut scene. Until that is over, touches reach nothing else.</summary>
public sealed class CutscenePlayer : FrameworkBehaviour<ICutScenes>, IFocused, IOuterTapAvailableChecker, ICutscenePlayer
{
    private readonly ReactiveProperty<bool> _isRunning = new();
    private readonly List<string> _tempParametrs = [];

    [Inject] private ICutScenes _module = null!;
    [Inject] private IInput _inputModule = null!;

    [Authored] private string _id = "";

    private GraphRunner _runner = null!;
    private ICutsceneData? _curentCutscene;
    private DisposableBag _subscriptions;
    private bool _isFocused;

    public event Action<IFocused>? OnComponentDisabled;

    public string PlayerId => _id;

    public string CutsceneName => _curentCutscene?.Name ?? "";

    ReadOnlyReactiveProperty<bool> ICutscenePlayer.IsRunning => _isRunning;

    public bool NeedLeaveHud { get; private set; }

    public SceneObject FocusObject => SceneObject;

    public bool IsOuterTapAvailable { get; set; }

    public bool OuterPressed(PointerEvent pointerEvent) => IsOuterTapAvailable;

    public bool OuterReleased(PointerEvent pointerEvent) => IsOuterTapAvailable;

    public bool IsCutsceneRunning() => _runner.IsTaskRunning;

    public void SkipCutscene() => _runner.Stop();

    /// <param name="outerTap">Whether touches reach the scene all the same.</param>
    public void Focused(bool outerTap)
    {
        if (!_isFocused)
            _inputModule.RegisterFocusTarget(SceneObject);
        _isFocused = true;
        IsOuterTapAvailable = outerTap;
    }

    public void Unfocused()
    {
        if (!_isFocused)
            return;
        _isFocused = false;
        if (_inputModule.IsTargetRegistred(SceneObject))
            _inputModule.UnregisterFocusTarget(SceneObject);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _runner = SceneObject.RequireComponent<GraphRunner>();
    }

    protected override void OnStart()
    {
        // A subscription hears of no change before its first call has returned, and the first scene may be over by then.
        _module.CurrentCutscene.Skip(1).Subscribe(PlayCutscene).AddTo(ref _subscriptions);
        PlayCutscene(_module.CurrentCutscene.CurrentValue);
        _module.IsPause.Subscribe(PausePlayCutscene).AddTo(ref _subscriptions);
    }

    protected override void OnDisable() => OnComponentDisabled?.Invoke(this);

    protected override void OnDestroy()
    {
        // What waits begins in the next scene that has a player.
        _subscriptions.Dispose();
        if (_isRunning.Value)
            OnCutsceneComplete(false);
    }

    private void PlayCutscene(ICutsceneData? cutsceneData)
    {
        if (cutsceneData is null)
        {
            SkipCutscene();
            return;
        }
        _curentCutscene = cutsceneData;
        if (cutsceneData is not CutsceneDataStruct { Cutscene: { } graph } cutscene)
            return;
        NeedLeaveHud = cutscene.NeedLeaveHud;
        _isRunning.Value = true;
        Focused(false);
        CreateParameters(graph);
        // It may be over, and the next one on its way, before this call returns.
        _runner.Run(graph, OnCutsceneComplete);
    }

    private void PausePlayCutscene(bool pause)
    {
        if (!IsCutsceneRunning())
            return;
        if (pause)
            _runner.Pause();
        else
            _runner.Resume();
    }

    private void OnCutsceneComplete(bool isSuccess)
    {
        _isRunning.Value = false;
        Unfocused();
        RemoveParameters();
        _module.CutsceneComplete(_curentCutscene!);
    }

    /// <summary>Variables that the scene has already keep their values.</summary>
    private void CreateParameters(Graph graph)
    {
        foreach (var name in graph.Parameters)
            if (!_runner.Blackboard.Contains(name))
            {
                _runner.Blackboard.Set(name, null);
                _tempParametrs.Add(name);
            }
    }

    private void RemoveParameters()
    {
        _tempParametrs.ForEach(_runner.Blackboard.Remove);
        _tempParametrs.Clear();
    }
}
