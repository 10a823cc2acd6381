using Orvat.HollinOfUsko.Characters.Data;
using Orvat.HollinOfUsko.CutScenes.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>A step of a dialog.</summary>
public abstract class BaseDialogAction
{
    /// <summary>If false, the next step begins at once. The first step always waits.</summary>
    public bool Wait { get; init; } = true;
}

/// <summary>A step that belongs to somebody.</summary>
public abstract class DialogAction : BaseDialogAction
{
    public CharacterId CharacterId { get; init; }

    /// <summary>One of the person's faces, by its name.</summary>
    public string Emotion { get; init; } = "calm";
}

/// <summary>Somebody says something.</summary>
public sealed class DialogMessage : DialogAction
{
    /// <summary>The message's localization key.</summary>
    public string Parameter { get; init; } = "";

    public bool IsLeftSide { get; init; } = true;

    public DialogEmoji Emoji { get; init; }

    public CommunicationForm CommunicationForm { get; init; }
}

public enum DialogEmoji
{
    None = 0,
    Idea = 10,
    Pain = 20,
    Shock = 30,
    Love = 40,
}

/// <summary>Through what somebody speaks who is not there.</summary>
public enum CommunicationForm
{
    None = 0,
    Ph1 = 1,
    Ph2 = 2,
    Wt = 3,
    Mic = 4,
}

/// <summary>Lets somebody come onto the stage of a dialog that has one, walk about there, or leave it.</summary>
public sealed class PortraitAction : DialogAction
{
    /// <summary>Where to; none for the place that they have.</summary>
    public PortraitState? Parameter { get; init; }
}

/// <summary>Where a card stands among those that come one after the other.</summary>
public enum CharacterCardPositionInSequence
{
    First = 0,
    Middle = 1,
    Last = 2,
}

/// <summary>Introduces somebody by a card.</summary>
public sealed class CharacterFactAction : DialogAction
{
    /// <summary>The fact's localization key.</summary>
    public string NewFactText { get; init; } = "";

    public CharacterCardPositionInSequence CharacterCardPositionInSequence { get; init; }
}

/// <summary>Lets the player answer.</summary>
public sealed class DialogAnswerOption : DialogAction
{
    [Authored] private AnswerOptionData[] _options = [];

    public IReadOnlyList<AnswerOptionData> Options => _options;
}

/// <summary>
/// An answer and what follows from it. Its branch is cut out of the steps behind the question: some are left out, some are played, some
/// more are left out. All three count the steps that belong to somebody, and questions, and end within the dialog.
/// </summary>
public sealed record AnswerOptionData
{
    public string LocalKey { get; init; } = "";

    public int BeforeSkip { get; init; }

    /// <summary>-1 for an answer without a branch.</summary>
    public int LineLenght { get; init; } = -1;

    public int AfterSkip { get; init; }

    public IOptionCondition? OptionCondition { get; init; }

    /// <summary>Who thinks better of the player for it.</summary>
    public CharacterId? Pleases { get; init; }
}

public enum EventState
{
    Show = 1,
    Hide = 2,
}

/// <summary>Puts a picture among the messages.</summary>
public sealed class EventDialogAction : BaseDialogAction
{
    public CutSceneObjectId Emotion { get; init; }

    public EventState Parameter { get; init; } = EventState.Show;
}

/// <summary>Shows or hides the pictures behind the messages.</summary>
public sealed class DialogueBackgroundAction : BaseDialogAction
{
    public EventState Parameter { get; init; } = EventState.Show;
}
