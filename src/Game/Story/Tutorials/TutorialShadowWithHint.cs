using Engine.Graphs;
using Orvat.Framework.Graphs;
using Orvat.HollinOfUsko.Gui.Impl;
using UpdateParameters = Orvat.DeveVudodad.Tutorials.Impl.TutorialShadowWithHintData.UpdateParameters;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>Darkens all but one element of the screen, and points at that.</summary>
public sealed class TutorialShadowWithHint : FrameworkActionTask<TutorialModule>
{
    [Inject] private TutorialModule _tutorialModule = null!;

    public enum Command
    {
        Show = 0,
        Update = 1,
        Hide = 2,
    }

    public Command CommandType { get; set; }

    /// <summary>Whether the task lasts until the pointer has come or gone.</summary>
    public bool WaitFinish { get; set; } = true;

    public TaskParameter<SceneObject> ShadowTemplate { get; set; } = new();

    /// <summary>Where the shadow lies; none for the object that the task acts on.</summary>
    public TaskParameter<SceneObject> Layer { get; set; } = new();

    /// <summary>The shadow, from the first command to the last.</summary>
    public TaskParameter<TutorialShadowWithHintWrapper> Wrapper { get; set; } = new();

    /// <summary>What an update changes.</summary>
    public UpdateParameters UpdateMask { get; set; }

    public TaskParameter<SceneObject> Target { get; set; } = new();

    public bool ShadowVisibility { get; set; } = true;

    public bool HoleVisibility { get; set; } = true;

    public FigureType HoleType { get; set; }

    public Vector2 HolePositionOffset { get; set; }

    public Vector2 HoleSizeOffset { get; set; }

    public bool HintVisibility { get; set; }

    public TaskParameter<SceneObject> HintTemplate { get; set; } = new();

    public Vector2 HintOffset { get; set; }

    public TaskParameter<float> HintRotation { get; set; } = new();

    public Vector3 HintScale { get; set; } = Vector3.One;

    protected override void OnExecute()
    {
        var (controller, data) = CommandType == Command.Show ? Create() : Wrapper.Get(Blackboard)!;
        if (WaitFinish)
            data.OnComplete += End;
        switch (CommandType)
        {
            case Command.Show:
                Change(data, ~UpdateParameters.ChangeContainer);
                controller.Show(data);
                break;
            case Command.Update:
                data.UpdateMask = UpdateMask;
                Change(data, UpdateMask);
                controller.UpdateData(data);
                break;
            case Command.Hide:
                controller.Hide();
                break;
            default:
                throw new NotImplementedException($"{CommandType}");
        }
        if (!WaitFinish)
            EndAction();
    }

    private TutorialShadowWithHintWrapper Create()
    {
        var shadow = ShadowTemplate.Get(Blackboard)!.Create(Layer.Get(Blackboard) ?? Agent);
        _tutorialModule.OnLetGo(() => shadow.OrNone()?.Destroy());
        var wrapper = new TutorialShadowWithHintWrapper(shadow.RequireComponent<TutorialShadowWithHintController>(), new TutorialShadowWithHintData());
        Wrapper.Set(Blackboard, wrapper);
        return wrapper;
    }

    private void End(TutorialShadowWithHintData data)
    {
        data.OnComplete -= End;
        EndAction();
    }

    private void Change(TutorialShadowWithHintData data, UpdateParameters changes)
    {
        Set(UpdateParameters.ChangeContainer, () => data.Container = Layer.Get(Blackboard));
        Set(UpdateParameters.ShadowVisisbility, () => data.ShadowVisibility = ShadowVisibility);
        Set(UpdateParameters.HoleVisibility, () => data.HoleVisibility = HoleVisibility);
        Set(UpdateParameters.Target, () => data.Target = Target.Get(Blackboard)?.Transform);
        Set(UpdateParameters.HoleType, () => data.HoleType = HoleType);
        Set(UpdateParameters.HoleOffset, () => data.HolePositionOffset = HolePositionOffset);
        Set(UpdateParameters.HoleSize, () => data.HoleSizeOffset = HoleSizeOffset);
        Set(UpdateParameters.HintVisibility, () => data.HintVisibility = HintVisibility);
        Set(UpdateParameters.HintTemplate, () => data.HintTemplate = HintTemplate.Get(Blackboard));
        Set(UpdateParameters.HintOffset, () => data.HintOffset = HintOffset);
        Set(UpdateParameters.HintRotation, () => data.HintRotation = HintRotation.Get(Blackboard));
        Set(UpdateParameters.HintScale, () => data.HintScale = HintScale);

        void Set(UpdateParameters part, Action change)
        {
            if (changes.HasFlag(part))
                change();
        }
    }
}
