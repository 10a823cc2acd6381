namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The stage after all goals are reached.</summary>
public abstract class CompleteBonus : Bonus
{
    protected override void OnEnable() => Match3SceneSubmodule.InvokeFinalBlastStart();
}
