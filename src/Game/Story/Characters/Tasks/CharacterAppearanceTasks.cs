using Orvat.DeveVudodad.Characters.Impl;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Lets somebody do something that the people's state machine knows.</summary>
public sealed class ShowCharacterAnimation : BaseCharacterActionTask
{
    private const float TowardsPlayer = 180;

    public string SelectedAnimation { get; init; } = "";

    protected override bool IsDone => ElapsedTime >= Character!.Animation.GetLength(SelectedAnimation);

    protected override void Act(ICharacter character)
    {
        // Nobody sees a face from behind.
        character.CharacterMover.RotateToPosition(TowardsPlayer);
        character.Animation.PlayAnimation(SelectedAnimation);
    }
}

/// <summary>Gives somebody a thing to carry until they leave it, or the next visit.</summary>
public sealed class CharacterPropsAttach : BaseCharacterActionTask
{
    public Props Props { get; init; } = new();

    protected override void Act(ICharacter character) =>
        character.SceneObject.GetComponent<CharacterPropsComponent>()?.AttachPropsToBodyParts(Props);
}

public sealed class CharacterPropsDestroy : BaseCharacterActionTask
{
    public PropsId PropsKey { get; init; }

    protected override void Act(ICharacter character) =>
        character.SceneObject.GetComponent<CharacterPropsComponent>()?.DetachPropsFromBodyPartsAndDestroy(PropsKey);
}

/// <summary>Changes somebody's clothes until the next visit.</summary>
public sealed class CharacterBehaviourSetCharacterMaterial : BaseCharacterActionTask
{
    /// <summary>A skin of their figure; empty for the everyday one.</summary>
    public string Material { get; init; } = "";

    protected override void Act(ICharacter character) => character.SceneObject.GetComponent<CharacterRendererComponent>()?.SetCharacterMaterial(Material);
}

/// <summary>Lets somebody who is there appear, or fade away.</summary>
public sealed class SetCharacterVisible : BaseCharacterActionTask
{
    public bool IsCharacterVisible { get; init; }

    public float TimeAlpha { get; init; } = 0.25f;

    protected override bool IsDone => ElapsedTime >= TimeAlpha;

    protected override void Act(ICharacter character) =>
        character.SceneObject.GetComponent<CharacterRendererComponent>()?.SetCharacterVisibility(IsCharacterVisible, TimeAlpha);
}

/// <summary>Shows a sentence in a bubble over somebody.</summary>
public sealed class CharacterBubbleSay : BaseCharacterActionTask
{
    public string LocalizationKey { get; init; } = "";

    /// <summary>Seconds to read it.</summary>
    public float TimeDelay { get; init; } = 2;

    protected override bool IsDone => ElapsedTime >= TimeDelay;

    protected override void Act(ICharacter character) => character.Say(LocalizationKey, TimeDelay);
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

/// <summary>Their feet are dry again.</summary>
public sealed class CharacterFootprintDisactivate : BaseCharacterActionTask
{
    protected override void Act(ICharacter character)
    {
        if (character.SceneObject.GetComponent<CharacterFootprints>() is { } footprints)
            footprints.IsActiveFootprint = false;
    }
}
