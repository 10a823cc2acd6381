namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A mechanic of the whole level, set up once the slots stand.</summary>
public abstract partial class BaseLevelExtension : ILiveContent
{
    public LevelExtensionInfo? info;

    public abstract void Setup(LevelExtensionInfo info);
}
