using Engine.Graphs;
using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>Does something with the darkness that a lesson lays over the screen, at once.</summary>
public abstract class TutorialBlackScreenTask : FrameworkActionTask<TutorialModule>
{
    [Inject] private TutorialModule _tutorialModule = null!;

    protected override void OnExecute()
    {
        Change(_tutorialModule);
        EndAction();
    }

    protected abstract void Change(TutorialModule tutorial);
}

public sealed class ShowTutorialBlackScreen : TutorialBlackScreenTask
{
    /// <summary>None for the usual darkness.</summary>
    public TaskParameter<SceneObject> BlackScreenObject { get; set; } = new();

    protected override void Change(TutorialModule tutorial) => tutorial.ShowBlackScreen(BlackScreenObject.Get(Blackboard));
}

public sealed class HideTutorialBlackScreen : TutorialBlackScreenTask
{
    protected override void Change(TutorialModule tutorial) => tutorial.HideBlackScreen();
}

/// <summary>Lets something of the interface be seen and pressed in front of the darkness.</summary>
public sealed class MoveTransformInFrontOfBlackScreen : TutorialBlackScreenTask
{
    public TaskParameter<SceneObject> Target { get; set; } = new();

    protected override void Change(TutorialModule tutorial) => tutorial.UpTutorialObject(Target.Get(Blackboard));
}

public sealed class ReturnTransformFromBlackScreen : TutorialBlackScreenTask
{
    public TaskParameter<SceneObject> Target { get; set; } = new();

    protected override void Change(TutorialModule tutorial) => tutorial.ReturnTutorialObjectToParent(Target.Get(Blackboard));
}

/// <summary>Finds on a layer what was made from a template.</summary>
public sealed class GetSceneObjectViewByTemplate : ActionTask
{
    public TaskParameter<SceneObject> ViewSceneObject { get; set; } = new();

    public TaskParameter<SceneObject> SaveAs { get; set; } = new();

    protected override void OnExecute()
    {
        if (ViewSceneObject.Get(Blackboard) is { } template)
            SaveAs.Set(Blackboard, RequireAgent<GuiLayer>().GetViewInstance(template));
        else
            Log.Warning("View is null");
        EndAction();
    }
}

/// <summary>Whether what was made from a template is on a layer.</summary>
public sealed class IsViewShown : ConditionTask
{
    public SceneObject? View { get; set; }

    protected override bool OnCheck() => RequireAgent<GuiLayer>().GetViewInstance(View!).Exists();
}

/// <summary>Whether the window on top has given way to a certain one, or to none at all.</summary>
public sealed class CurrentViewChangedConditionTask : FrameworkConditionTask<IViewStack>
{
    [Inject] private IViewStack _viewStack = null!;

    private int? _before;

    /// <summary>The template; none for no window.</summary>
    public SceneObject? View { get; set; }

    /// <summary>Whether that which is on top when the waiting begins doesn't count.</summary>
    public bool SkipCurrent { get; set; } = true;

    private int? Current => _viewStack.CurrentViewWrapper?.TemplateHashCode;

    protected override void OnEnable() => _before = Current;

    protected override bool OnCheck() => !(SkipCurrent && Current == _before) && Current == View?.GetHashCode();
}

/// <summary>Whether what a lesson points at has gone.</summary>
public sealed class IsObjectGone : ConditionTask
{
    public TaskParameter<SceneObject> Target { get; set; } = new();

    protected override bool OnCheck() => Target.Get(Blackboard) is not { IsDestroyed: false, IsActive: true };
}

/// <summary>Lets a pointer follow something.</summary>
public sealed class ShowObjectHint : ActionTask
{
    public TaskParameter<Camera> Camera { get; set; } = new();

    public TaskParameter<SceneObject> Target { get; set; } = new();

    public TaskParameter<SceneObject> Template { get; set; } = new();

    public TaskParameter<SceneObject> Parent { get; set; } = new();

    public TaskParameter<Vector3> Rotation { get; set; } = new();

    public Vector3 Offset { get; set; }

    public bool IsOverlay { get; set; }

    public TaskParameter<SceneObject> SaveCloneAs { get; set; } = new();

    protected override void OnExecute()
    {
        var clone = Template.Get(Blackboard)!.Create(Parent.Get(Blackboard));
        var hint = clone.RequireComponent<ObjectHint>();
        (hint.Camera, hint.Offset, hint.Rotation, hint.IsOverlay) = (Camera.Get(Blackboard), Offset, Rotation.Get(Blackboard), IsOverlay);
        hint.Target = Target.Get(Blackboard)?.Transform;
        SaveCloneAs.Set(Blackboard, clone);
        EndAction();
    }
}

/// <summary>Lets a pointer that is there already touch another place of its target.</summary>
public sealed class SetObjectHintOffset : ActionTask
{
    public Vector3 Offset { get; set; }

    protected override void OnExecute()
    {
        RequireAgent<ObjectHint>().Offset = Offset;
        EndAction();
    }
}
