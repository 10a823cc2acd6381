namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Asks for pools that fill over several frames.</summary>
public interface IContentRemoteConfig
{
    bool NeedPreloadPoolsByRoutine { get; }
}
