using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A level was lost since the condition listens. Leaves its session on the blackboard.</summary>
public sealed class CheckFailLevelConditionTask : FrameworkConditionTask<IMatch3Module>
{
    private const string SessionVariable = "session";

    [Inject] private IMatch3Module _match3Module = null!;
    private bool _isComplete;

    protected override void OnEnable()
    {
        _isComplete = false;
        _match3Module.OnSessionFail += Complete;
    }

    protected override void OnDisable() => _match3Module.OnSessionFail -= Complete;

    protected override bool OnCheck() => _isComplete;

    private void Complete(ILevelSession session)
    {
        _match3Module.OnSessionFail -= Complete;
        Blackboard.Set(SessionVariable, session);
        _isComplete = true;
    }
}
