using Engine.Graphs;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Who says what, and how, and where they look meanwhile: a line that a graph hands on.</summary>
public sealed record RememberData
{
    public CharacterId CharacterId { get; init; }

    /// <summary>The yaw.</summary>
    public float CharacterLookTo { get; init; } = 180;

    /// <summary>The localization key.</summary>
    public string Dialogue { get; init; } = "";

    /// <summary>"shout", "whisper" or "think"; empty for the usual way.</summary>
    public string DialogueType { get; init; } = "";

    /// <summary>-1 puts the bubble to their left, 1 to their right.</summary>
    public float DialogueSide { get; init; }

    /// <summary>Seconds to read it.</summary>
    public float Time { get; init; } = 2;
}

/// <summary>Remembers one of several lines, so that a scene which comes again is not the same again.</summary>
public sealed class SelectRandomRememberData : ActionTask
{
    public RememberData[] Lines { get; init; } = [];

    public TaskParameter<RememberData> SaveAs { get; init; } = new();

    protected override void OnExecute()
    {
        SaveAs.Set(Blackboard, Lines[Randomness.Looks.Next(Lines.Length)]);
        EndAction();
    }
}
