using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework.Graphs;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Something that people do by themselves. Acts on the person whose graph it is.</summary>
/// <remarks>What birds do as well asks for no more than the part of them that it needs.</remarks>
public abstract class CharacterBehaviourTask : ActionTask
{
    protected ICharacter Character => RequireAgent<ICharacter>();
}

/// <summary>One of its tasks: the one whose turn it is, or whichever comes to mind.</summary>
public sealed class SwitchBehaviour : CompositeActionTask
{
    private GraphTask? _current;

    /// <summary>The number of the task; below 0 for chance. Fails where there is no such task.</summary>
    public TaskParameter<int> Index { get; init; } = new() { Value = -1 };

    protected override void OnExecute()
    {
        var index = Index.Get(Blackboard);
        _current = Tasks.ElementAtOrDefault(index < 0 ? Randomness.Looks.Next(Tasks.Length) : index);
        EndWith(_current is null ? false : Begin(_current));
    }

    protected override void OnUpdate() => EndWith(Continue(_current!));

    private void EndWith(bool? result)
    {
        if (result is { } isSuccess)
            EndAction(isSuccess);
    }
}

public sealed class WaitRandomTime : ActionTask
{
    private float _seconds;

    public float Min { get; init; } = 1;

    public float Max { get; init; } = 1;

    protected override void OnExecute() => _seconds = Randomness.Looks.Range(Min, Max);

    protected override void OnUpdate()
    {
        if (ElapsedTime >= _seconds)
            EndAction();
    }
}

/// <summary>Lets them move, or somebody else whom the graph has in a variable. It fails where that one is an animal that can't do it.</summary>
public sealed class CharacterBehaviourShowAnimation : ActionTask
{
    private float _seconds;

    public string SelectedAnimation { get; init; } = "";

    public bool WaitAnimationIsFinish { get; init; } = true;

    protected override void OnExecute()
    {
        var animation = RequireAgent<IAnimationComponent>();
        if (On.Length > 0 && animation.GetLength(SelectedAnimation) == 0)
        {
            EndAction(false);
            return;
        }
        animation.PlayAnimation(SelectedAnimation);
        _seconds = WaitAnimationIsFinish ? animation.GetLength(SelectedAnimation) : 0;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (ElapsedTime >= _seconds)
            EndAction();
    }
}

/// <summary>Ends what would go on for ever.</summary>
public sealed class CharacterBehaviourBreakAnimation : CharacterBehaviourTask
{
    protected override void OnExecute()
    {
        Character.Animation.ResetAnimationTriggers();
        EndAction();
    }
}

/// <summary>The story has them do something until a quest is done, such as sleep.</summary>
public sealed class CheckWhatStoryHasThemDo : FrameworkConditionTask<ICharactersControlMechanism>
{
    [Inject] private ICharactersControlMechanism _mechanism = null!;
    [Inject] private ICutscenePlayer _cutscenePlayer = null!;

    public string Animation { get; init; } = "";

    protected override bool OnCheck() =>
        _mechanism.GetCharacterBaseAnimationData(RequireAgent<ICharacter>().CharacterId, _cutscenePlayer.PlayerId)?.Animation == Animation;
}

/// <summary>The player taps them.</summary>
public sealed class CharacterBehaviourCheckIfClicked : ConditionTask
{
    protected override bool OnCheck() => RequireAgent<TapSensor>().IsTapped;
}

/// <summary>The player taps them again and again.</summary>
public sealed class CharacterBehaviourCheckIfClickedWithCounter : ConditionTask
{
    private int _clickCounter;

    /// <summary>So many taps make one that counts.</summary>
    public int Count { get; init; } = 5;

    protected override bool OnCheck() => RequireAgent<TapSensor>().IsTapped && ++_clickCounter % Count == 0;
}

/// <summary>Says what fits an occasion, each time something else.</summary>
public sealed class CharacterBehaviourSay : CharacterBehaviourTask
{
    /// <summary>As the person's <see cref="CharacterDialogueComponent"/> names it.</summary>
    public string Occasion { get; init; } = "";

    /// <summary>As long as the bubble stays.</summary>
    public float Seconds { get; init; } = 2.5f;

    protected override void OnExecute()
    {
        if (RequireAgent<CharacterDialogueComponent>().FindPhrase(Occasion) is { } phrase)
            Character.Say(phrase, Seconds);
        EndAction();
    }
}

/// <summary>Breaks off what they say or think.</summary>
public sealed class CharacterBehaviourRemoveBubble : CharacterBehaviourTask
{
    protected override void OnExecute()
    {
        Character.HideBubbleSpeech();
        EndAction();
    }
}

/// <summary>Thinks of something that everybody understands.</summary>
public sealed class CharacterBehaviourThink : CharacterBehaviourTask
{
    public Sprite Picture { get; init; } = null!;

    public float Seconds { get; init; } = 2;

    protected override void OnExecute()
    {
        Character.Say(Picture, Seconds);
        EndAction();
    }
}

/// <summary>Takes a thing into the hand, at the latest until the graph is over.</summary>
public sealed class CharacterBehaviourAttachObjectToCharacter : CharacterBehaviourTask
{
    private bool _isCarried;

    public Props Props { get; init; } = new();

    protected override void OnExecute()
    {
        _isCarried = true;
        RequireAgent<CharacterPropsComponent>().AttachPropsToBodyParts(Props);
        EndAction();
    }

    protected override void OnGraphEnd()
    {
        if (_isCarried)
            RequireAgent<CharacterPropsComponent>().DetachPropsFromBodyPartsAndDestroy(Props.PropsKey);
    }
}

public sealed class CharacterBehaviourRemoveObjectFromCharacter : CharacterBehaviourTask
{
    public PropsId PropsKey { get; init; }

    protected override void OnExecute()
    {
        RequireAgent<CharacterPropsComponent>().DetachPropsFromBodyPartsAndDestroy(PropsKey);
        EndAction();
    }
}

/// <summary>Does nothing, and succeeds or fails with it: so a <see cref="SelectorActionTask"/> can end well although nothing of it was to be done.</summary>
public sealed class SetBehaviourFinishStatus : ActionTask
{
    public bool Succeeds { get; init; } = true;

    protected override void OnExecute() => EndAction(Succeeds);
}
