/*
 * Wraps a loaded graph as a cut scene request; without a graph it is empty and its Name is "".
 */
using Engine.Graphs;

namespace Orvat.DeveVudodad.CutScenes;

/// <inheritdoc cref="ICutsceneData"/>
public sealed class CutsceneDataStruct : ICutsceneData
{
    public Graph? Cutscene { get; init; }

    /// <inheritdoc cref="ICutscenePlayer.NeedLeaveHud"/>
    public bool NeedLeaveHud { get; init; }

    public bool IsEmpty => Cutscene is null;

    public string Name => Cutscene?.Name ?? "";
}
