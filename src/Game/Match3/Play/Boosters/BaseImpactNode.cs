using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What all boosters of a level have in common: nobody swaps while one is chosen, and none costs a move.</summary>
public abstract class BaseImpactNode : FrameworkBehaviour<IMatch3Scene>, IImpactNode
{
    [Inject] protected Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] protected IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Inject] protected ISound _soundModule = null!;
    [Inject] protected Content _content = null!;
    [Authored, Match3BoosterId] private int _boosterId = 0;

    public event Action? OnPlayingStarted;

    public int BoosterId => _boosterId;

    protected bool CanBeUsed => _sessionInfoModule.CurrentSessionInfo is { IsHelpOfUse: true };

    public void Execute()
    {
        if (!CanBeUsed)
        {
            Cancel();
            return;
        }
        var rule = _sessionInfoModule.CurrentSessionInfo!.rule!;
        rule.IsSwappingFullyBlocked = true;
        rule.HideHint();
        ExecuteLogic();
    }

    public virtual void Cancel()
    {
        if (_sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is not { IsSwappingFullyBlocked: true } rule)
            return;
        rule.IsSwappingFullyBlocked = false;
        rule.ShowHint();
    }

    protected abstract void ExecuteLogic();

    protected void InvokePlayingStarted() => OnPlayingStarted?.Invoke();
}
