namespace Orvat.DeveVudodad.Tokens;

public interface ILimitModifiable : ILimited
{
    /// <summary>Holds from now on, in later runs of the game too.</summary>
    void ModifyMaxValue(int newMax);
}
