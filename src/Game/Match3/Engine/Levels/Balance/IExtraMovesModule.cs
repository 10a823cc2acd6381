using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Gives further moves to players who go on: for levels failed often, and for what the settlement has reached.</summary>
public interface IExtraMovesModule : IModule
{
    int GetExtraMovesByFailsCount(int failsCount);
}
