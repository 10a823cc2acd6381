using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Gives further moves to players who failed a level often.</summary>
public interface IExtraMovesModule : IModule
{
    int GetExtraMovesByFailsCount(int failsCount);
}
