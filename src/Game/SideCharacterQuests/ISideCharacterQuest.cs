namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>A quest that a side character gives.</summary>
public interface ISideCharacterQuest
{
    bool IsPlaying { get; }

    /// <summary>The balance that its levels are played with.</summary>
    string BalanceId { get; }

    /// <summary>The pool from which its levels come.</summary>
    string PoolId { get; }
}
