namespace Orvat.DeveVudodad.CutScenes;

public enum CutSceneState
{
    Start = 0,
    Complete = 1,
}

/// <summary>Tells of a cut scene that somebody asked for.</summary>
public sealed record CutSceneStateSignal(string Name, CutSceneState State)
{
    public override string ToString() => $"#Signal# CutScene {Name} {State}";
}
