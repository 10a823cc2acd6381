using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A level was won since the condition listens.</summary>
public sealed class CheckWinLevelConditionTask : FrameworkConditionTask<IMatch3Module>
{
    [Inject] private IMatch3Module _match3Module = null!;
    private bool _isComplete;

    protected override void OnEnable()
    {
        _isComplete = false;
        _match3Module.OnSessionWin += Complete;
    }

    protected override void OnDisable() => _match3Module.OnSessionWin -= Complete;

    protected override bool OnCheck() => _isComplete;

    private void Complete(ILevelSession session)
    {
        _match3Module.OnSessionWin -= Complete;
        _isComplete = true;
    }
}
