namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A stage before the first move.</summary>
public abstract class StartBonus : Bonus
{
    public abstract void SetBonusToActivate(string[] bonusId);
}
