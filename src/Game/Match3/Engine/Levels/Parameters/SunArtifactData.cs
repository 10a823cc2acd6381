namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A sun artifact of a level.</summary>
public sealed class SunArtifactData(int index = -1, int targetCount = 0, int order = 0) : BaseMechanicData(index)
{
    public int TargetCount { get; set; } = targetCount;

    public int Order { get; set; } = order;
}
