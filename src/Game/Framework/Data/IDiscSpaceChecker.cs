namespace Orvat.Framework.Data;

public interface IDiscSpaceChecker
{
    /// <summary>Warns of a full disc; over when the player closed the warning.</summary>
    Task CheckDiscSpace();
}
