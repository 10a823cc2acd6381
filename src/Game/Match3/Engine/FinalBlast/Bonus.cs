using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A stage of the level that runs by itself.</summary>
public abstract class Bonus : ILiveContent
{
    public abstract IEnumerator Logic();

    public abstract bool IsComplete();
}

/// <summary>A stage before the first move, with bonuses that somebody chose.</summary>
public abstract class StartBonus : Bonus
{
    public abstract void SetBonusToActivate(string[] bonusId);
}

/// <summary>The stage after all goals are reached.</summary>
public abstract class CompleteBonus : Bonus
{
    /// <summary>Paid for by a move, but not yet on the field.</summary>
    public virtual int BonusesOnTheirWay => 0;

    protected override void OnEnable() => Match3SceneSubmodule.InvokeFinalBlastStart();
}
