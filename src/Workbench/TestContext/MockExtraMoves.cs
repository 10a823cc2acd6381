using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Tests.Context.Scripts;

/// <summary>Gives nothing for failed attempts.</summary>
public sealed class MockExtraMoves : IExtraMovesModule
{
    public int GetExtraMovesByFailsCount(int failsCount) => 0;
}
