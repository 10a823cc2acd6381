namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Makes instances ahead for the levels to come.</summary>
public sealed partial class Content
{
    private static int GetPreloadAmount(Pooling pooling, int slotsCount) => throw new NotImplementedException();

    private void InitializeSpawnPoolForPlayer() => throw new NotImplementedException();

    private void AdoptPoolsForLevelDesign(LevelDesign levelDesign, bool isMakesContentInitializedOnComplete) =>
        throw new NotImplementedException();
}
