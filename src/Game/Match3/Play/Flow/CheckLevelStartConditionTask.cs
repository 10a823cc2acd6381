using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A level has begun and is not over yet.</summary>
public sealed class CheckLevelStartConditionTask : FrameworkConditionTask<IMatch3Scene>
{
    [Inject] private IMatch3Scene _match3Scene = null!;

    protected override bool OnCheck() => _match3Scene.IsLevelStarted;
}
