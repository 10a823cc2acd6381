namespace Orvat.DeveVudodad.Tokens;

/// <summary>Comes back by itself, one after the other.</summary>
public interface IRecoverable : IHavingTimer
{
    /// <summary>Minutes until one is back.</summary>
    int RecoveryTime { get; }

    void CompleteStep();
}
