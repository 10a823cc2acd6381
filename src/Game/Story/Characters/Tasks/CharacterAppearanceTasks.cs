using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Lets somebody make a move.</summary>
public abstract class CharacterAnimationActionTask : BaseCharacterActionTask
{
    /// <summary>They stay where the move has led them.</summary>
    public bool TeleportAfterFinishAnimation { get; init; }

    /// <summary>They have no shadow meanwhile, as in the water.</summary>
    public bool HideCharacterShadow { get; init; }

    /// <summary>Seconds in which it goes and comes back.</summary>
    public float FadeShadowTime { get; init; }

    /// <summary>What a move brings with it that has just begun and takes some seconds.</summary>
    protected void Accompany(ICharacter character, float seconds)
    {
        if (TeleportAfterFinishAnimation)
            character.CharacterMover.SetTransformToAnimationPosition(seconds);
        if (!HideCharacterShadow || character.SceneObject.GetComponent<CharacterShadowComponent>() is not { } shadow)
            return;
        shadow.SetVisibility(false, FadeShadowTime);
        GameTimer.After(seconds, () => shadow.SetVisibility(true, FadeShadowTime), owner: shadow);
    }
}

/// <summary>Lets somebody do something that the people's state machine knows.</summary>
public sealed class ShowCharacterAnimation : CharacterAnimationActionTask
{
    private const float TowardsPlayer = 180;

    public string SelectedAnimation { get; init; } = "";

    protected override bool IsDone => ElapsedTime >= Character!.Animation.GetLength(SelectedAnimation);

    protected override void Act(ICharacter character)
    {
        // Nobody sees a face from behind.
        character.CharacterMover.RotateToPosition(TowardsPlayer);
        character.Animation.PlayAnimation(SelectedAnimation);
        Accompany(character, character.Animation.GetLength(SelectedAnimation));
    }
}

/// <summary>Lets somebody make a move that only this scene needs: an animation of their figure that no state of the people's machine plays.</summary>
public sealed class ShowCharacterSingleAnimation : CharacterAnimationActionTask
{
    private float _seconds;

    public string OverrideClip { get; init; } = "";

    protected override bool IsDone => ElapsedTime >= _seconds;

    protected override void Act(ICharacter character)
    {
        _seconds = character.Animation.PlaySingleAnimation(OverrideClip);
        Accompany(character, _seconds);
    }
}

/// <summary>Has to do with one thing that somebody carries, as triggers of quests do as well.</summary>
public interface ICharacterPropsControllerActionTask
{
    CharacterId CharacterId { get; }

    PropsId PropsId { get; }
}

/// <summary>Acts on what somebody carries.</summary>
public abstract class CharacterPropsActionTask : BaseCharacterActionTask
{
    protected sealed override void Act(ICharacter character)
    {
        if (FindProps(character) is { } props)
            Act(props);
        else
            Log.Error($"{character.CharacterId} has no hands");
    }

    protected abstract void Act(CharacterPropsComponent props);

    protected static CharacterPropsComponent? FindProps(ICharacter? character) => character?.SceneObject.GetComponent<CharacterPropsComponent>();
}

/// <summary>Gives somebody a thing to carry until they leave it, or the next visit. What they have put down they take up again.</summary>
public sealed class CharacterPropsAttach : CharacterPropsActionTask, IEntranceTask, ICharacterPropsControllerActionTask
{
    public Props Props { get; init; } = new();

    public PropsId PropsId => Props.PropsKey;

    /// <summary>Nobody sees it before a <see cref="SetCharacterVisible"/> lets it appear, softly.</summary>
    public bool IsImmediatelyHide { get; init; }

    /// <summary>Who hands it to them; none where they bring it along.</summary>
    public CharacterId? From { get; init; }

    public void Prepare(ICharacter character, CharactersControlByQuestConfig places)
    {
        if (From is null)
            FindProps(character)?.AttachPropsToBodyParts(Props, IsImmediatelyHide);
    }

    protected override void Act(CharacterPropsComponent props)
    {
        if (From is { } id && FindProps(CharactersDataLoader.GetCharacterById(id)) is { } giver)
            props.TakePropsFrom(giver, Props);
        else
            props.AttachPropsToBodyParts(Props, IsImmediatelyHide);
    }
}

/// <summary>Lets somebody put a thing down. It stays there until it is taken up or destroyed, or until the next visit.</summary>
public sealed class CharacterPropsDetach : CharacterPropsActionTask, ICharacterPropsControllerActionTask
{
    public PropsId PropsKey { get; init; }

    public PropsId PropsId => PropsKey;

    protected override void Act(CharacterPropsComponent props) => props.DetachPropsFromBodyParts(PropsKey);
}

public sealed class CharacterPropsDestroy : CharacterPropsActionTask, ICharacterPropsControllerActionTask
{
    public PropsId PropsKey { get; init; }

    public PropsId PropsId => PropsKey;

    protected override void Act(CharacterPropsComponent props) => props.DetachPropsFromBodyPartsAndDestroy(PropsKey);
}

/// <summary>Somebody has nothing to carry any more.</summary>
public sealed class CharacterPropsDestroyAllProps : CharacterPropsActionTask
{
    protected override void Act(CharacterPropsComponent props) => props.DestroyAllProps();
}

/// <summary>Hands a thing that somebody has to the tasks that act on a variable. Fails if they don't have it.</summary>
public sealed class GetCharacterProps : CharacterPropsActionTask
{
    public PropsId PropsKey { get; init; }

    public TaskParameter<SceneObject> SaveAs { get; init; } = new();

    protected override void Act(CharacterPropsComponent props)
    {
        if (props.GetProps(PropsKey) is { } thing)
        {
            SaveAs.Set(Blackboard, thing);
            return;
        }
        Log.Error($"{CharacterId} has no {PropsKey}");
        EndAction(false);
    }
}

/// <summary>Changes somebody's clothes until the next visit.</summary>
public sealed class CharacterBehaviourSetCharacterMaterial : BaseCharacterActionTask, IEntranceTask
{
    /// <summary>A skin of their figure; empty for the everyday one.</summary>
    public string Material { get; init; } = "";

    public void Prepare(ICharacter character, CharactersControlByQuestConfig places) =>
        character.SceneObject.GetComponent<CharacterRendererComponent>()?.SetCharacterMaterial(Material);

    protected override void Act(ICharacter character) => Prepare(character, Places);
}

/// <summary>Lets somebody who is there appear, with all that they hold, or fade away.</summary>
public sealed class SetCharacterVisible : BaseCharacterActionTask
{
    public bool IsCharacterVisible { get; init; }

    public float TimeAlpha { get; init; } = 0.25f;

    protected override bool IsDone => ElapsedTime >= TimeAlpha;

    protected override void Act(ICharacter character)
    {
        character.SceneObject.GetComponent<CharacterRendererComponent>()?.SetCharacterVisibility(IsCharacterVisible, TimeAlpha);
        if (IsCharacterVisible)
            character.SceneObject.GetComponent<CharacterPropsComponent>()?.ShowProps(TimeAlpha);
    }
}

/// <summary>Only those whom the scene has called stay.</summary>
public sealed class HideAllActiveCharacters : BaseCharactersDataLoaderActionTask
{
    public float TimeAlpha { get; init; } = 1;

    protected override void OnExecute()
    {
        CharactersDataLoader.HideAllActiveCharacters(TimeAlpha);
        EndAction();
    }
}

/// <summary>The others are back, as they are without this when the scene is over.</summary>
public sealed class ShowAllActiveCharacters : BaseCharactersDataLoaderActionTask
{
    public float TimeAlpha { get; init; } = 1;

    protected override void OnExecute()
    {
        CharactersDataLoader.ShowAllActiveCharacters(TimeAlpha);
        EndAction();
    }
}

/// <summary>Shows a sentence in a bubble over somebody.</summary>
public sealed class CharacterBubbleSay : BaseCharacterActionTask
{
    public string LocalizationKey { get; init; } = "";

    /// <summary>Seconds to read it.</summary>
    public float TimeDelay { get; init; } = 2;

    /// <summary>-1 puts the bubble to their left, 1 to their right: two who stand close can speak at once.</summary>
    public float Side { get; init; }

    /// <summary>"shout", "whisper" or "think"; empty for the usual way.</summary>
    public string DialogueType { get; init; } = "";

    /// <summary>A line that the graph remembers, in place of all that.</summary>
    public TaskParameter<RememberData> RememberData { get; init; } = new();

    protected override CharacterId Who => Line.CharacterId;

    protected override bool IsDone => ElapsedTime >= Line.Time;

    private RememberData Line => RememberData.Get(Blackboard) ?? new()
    {
        CharacterId = CharacterId, Dialogue = LocalizationKey, DialogueType = DialogueType, DialogueSide = Side, Time = TimeDelay,
    };

    protected override void Act(ICharacter character) => character.Say(Line.Dialogue, Line.Time, Line.DialogueSide, Line.DialogueType);
}

/// <summary>Cuts somebody short.</summary>
public sealed class HideBubbleSpeech : BaseCharacterActionTask
{
    protected override void Act(ICharacter character) => character.HideBubbleSpeech();
}

/// <summary>Lets somebody leave footprints from now on.</summary>
public sealed class CharacterFootprintActivate : BaseCharacterActionTask
{
    [Authored] private Sprite? _footprintSprite = null;

    protected override void Act(ICharacter character)
    {
        if (character.SceneObject.GetComponent<CharacterFootprints>() is not { } footprints)
            return;
        footprints.FootprintSprite = _footprintSprite ?? footprints.FootprintSprite;
        footprints.IsActiveFootprint = true;
    }
}

/// <summary>Takes away somebody's shadow, as long as they stand in the water, or gives it back. The end of the scene does that at the latest.</summary>
public sealed class CharacterShadow : BaseCharacterActionTask
{
    public bool EnableShadow { get; init; }

    public float FadeShadowTime { get; init; }

    protected override void Act(ICharacter character)
    {
        if (character.SceneObject.GetComponent<CharacterShadowComponent>() is { } shadow)
            shadow.SetVisibility(EnableShadow, FadeShadowTime);
        else
            Log.Error($"{character.CharacterId} has no shadow");
    }
}

/// <summary>Their feet are dry again.</summary>
public sealed class CharacterFootprintDisactivate : BaseCharacterActionTask
{
    protected override void Act(ICharacter character)
    {
        if (character.SceneObject.GetComponent<CharacterFootprints>() is { } footprints)
            footprints.IsActiveFootprint = false;
    }
}

/// <summary>Hands somebody on to other tasks, as a thing of the scene: what becomes their child goes with them.</summary>
public sealed class SaveCharacterTransform : BaseCharacterActionTask
{
    public TaskParameter<SceneObject> CharacterTransform { get; init; } = new();

    protected override void Act(ICharacter character) => CharacterTransform.Set(Blackboard, character.SceneObject);
}
