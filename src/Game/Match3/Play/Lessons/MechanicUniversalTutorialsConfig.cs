using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What is said about the new piece of a level, and where.</summary>
public sealed record MechanicTutorialData
{
    public int GameStage { get; init; }

    public string TutorialHintLocalizationKey { get; init; } = "";

    /// <summary>Whether the player may do anything else instead.</summary>
    public bool IsMoveFree { get; init; }

    /// <summary>Whether it warns of the piece: no move shows what nobody should do.</summary>
    public bool IsWarning { get; init; }

    /// <summary>What is said in this level when the player has the piece. Empty for what needs no further word. Stays in the player's save.</summary>
    public string UseLocalizationKey { get; init; } = "";

    /// <summary>What is said to whoever then used it.</summary>
    public string PraiseLocalizationKey { get; init; } = "";

    public TutorialHintAnchorsType TutorialHintAnchorsType { get; init; }

    public Vector2 TutorialHintPosition { get; init; }

    /// <summary>The pieces that the lesson is about: on the board, or made by the move. None where any good move will do.</summary>
    public TemplateReference[] HighlightedMechanicsReferences { get; init; } = [];
}

public sealed class MechanicUniversalTutorialsConfig : DataAsset
{
    [Authored] private MechanicTutorialData[] _mechanicTutorials = [];

    public IReadOnlyList<MechanicTutorialData> MechanicTutorials => _mechanicTutorials;

    public MechanicTutorialData? GetMechanicTutorialData(int gameStage) => Array.Find(_mechanicTutorials, tutorial => tutorial.GameStage == gameStage);
}

public enum TutorialHintAnchorsType
{
    UpLeft = 0,
    Up = 1,
    UpRight = 2,
    Left = 3,
    Center = 4,
    Right = 5,
    DownLeft = 6,
    Down = 7,
    DownRight = 8,
}

public record struct TutorialHintAnchors(Vector2 AnchorsMin, Vector2 AnchorsMax);

public sealed class MechanicUniversalTutorialAnchorsConfig : DataAsset
{
    [Authored] private Dictionary<TutorialHintAnchorsType, TutorialHintAnchors> _tutorialHintAnchorsByTypes = [];

    public TutorialHintAnchors GetTutorialHintAnchors(TutorialHintAnchorsType type) => _tutorialHintAnchorsByTypes.GetValueOrDefault(type);
}
