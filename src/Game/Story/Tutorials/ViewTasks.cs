using Engine.Animation;
using Engine.Graphs;
using Engine.UI;
using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>A view, as graphs pass it on.</summary>
public record ViewWrapper(IView? View);

/// <summary>Hands on the view that an object of the scene is.</summary>
public sealed class GetViewComponent : ActionTask
{
    public TaskParameter<ViewWrapper> SaveAsViewWrapper { get; set; } = new();

    protected override void OnExecute()
    {
        var view = Agent?.GetComponent<IView>();
        SaveAsViewWrapper.Set(Blackboard, new ViewWrapper(view));
        EndAction(view is not null);
    }
}

/// <summary>Shows or hides a view. One that isn't there yet is made, and goes with the graph.</summary>
public sealed class ViewController : FrameworkActionTask<IGui>
{
    [Inject] private IGui _gui = null!;

    private IView? _view;
    private IView? _made;

    public enum State
    {
        Hide = ViewState.Invisible,
        Show = ViewState.Visible,
    }

    public TaskParameter<ViewWrapper> Wrapper { get; set; } = new();

    public State TargetState { get; set; }

    public TaskParameter<SceneObject> Template { get; set; } = new();

    public LayersId LayerId { get; set; } = LayersId.Main;

    public TaskParameter<ViewWrapper> SaveAs { get; set; } = new();

    /// <summary>Whether the next task waits until the view has come or gone.</summary>
    public bool WaitActionFinish { get; set; } = true;

    private bool IsDone => _view is not IViewStateHolder { State.CurrentValue: var state } || state == (ViewState)TargetState;

    protected override void OnExecute()
    {
        _view = Wrapper.Get(Blackboard)?.View ?? (_made = _gui.CreateView(Template.Get(Blackboard)!, (int)LayerId));
        SaveAs.Set(Blackboard, new ViewWrapper(_view));
        if (TargetState == State.Show)
            _view.Show();
        else
            _view.Hide();
        if (!WaitActionFinish || IsDone)
            EndAction();
    }

    protected override void OnUpdate()
    {
        if (IsDone)
            EndAction();
    }

    protected override void OnGraphEnd()
    {
        if (_made is not null)
            _gui.RemoveView(_made);
    }
}

/// <summary>Waits until what was made from a template has come to a state on its layer. True once, and in vain once it has gone or is on its way out.</summary>
public sealed class WaitIViewState : ConditionTask
{
    private bool _isOver;

    public SceneObject? ViewSceneObject { get; set; }

    public ViewState TargetState { get; set; }

    public override bool IsHopeless => State is null or ViewState.Hiding && TargetState is ViewState.Visible;

    private ViewState? State => RequireAgent<GuiLayer>().GetViewInstance(ViewSceneObject!).OrNone()?.GetComponent<IViewStateHolder>()?.State.CurrentValue;

    protected override void OnEnable() => _isOver = false;

    protected override bool OnCheck() => !_isOver && (_isOver = State == TargetState);
}

/// <summary>A view that the graph has in a variable is in a state. Nobody waits for one that has gone.</summary>
public sealed class CheckIVewState : ConditionTask
{
    public TaskParameter<ViewWrapper> Wrapper { get; set; } = new();

    public ViewState TargetState { get; set; }

    protected override bool OnCheck() =>
        Wrapper.Get(Blackboard)?.View is not { } view || !view.Exists() || (view as IViewStateHolder)?.State.CurrentValue == TargetState;
}

/// <summary>Scrolls a list from side to side. Who takes it into their own hand has it at once.</summary>
public sealed class MoveScrollBarActionTask : ActionTask
{
    [Authored] private Ease _cameraMoveEase = Ease.Linear;

    private ScrollView _list = null!;
    private Tween _move = null!;

    public TaskParameter<SceneObject> ScrollBarObject { get; set; } = new();

    /// <summary>Seconds.</summary>
    public float Time { get; set; }

    /// <summary>0 is the left end, 1 the right one.</summary>
    public float TargetValue { get; set; }

    protected override void OnExecute()
    {
        _list = ScrollBarObject.Get(Blackboard)!.RequireComponent<ScrollView>();
        _move = new FloatTween(() => _list.HorizontalNormalizedPosition, value => _list.HorizontalNormalizedPosition = value, TargetValue, Time)
        {
            Target = _list,
            Ease = _cameraMoveEase,
        }.Play();
    }

    protected override void OnUpdate()
    {
        if (_move.IsKilled || _list is not { IsRunning: true, IsDragging: false })
            EndAction();
    }

    protected override void OnStop(bool isInterrupted) => _move.Kill();
}
