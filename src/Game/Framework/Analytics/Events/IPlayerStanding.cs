namespace Orvat.Framework.Analytics;

/// <summary>What many events tell of the player besides their own matter. Texts are empty while a feature is off.</summary>
public interface IPlayerStanding
{
    string GoldenPass { get; }

    string BpProgress { get; }

    string QuestStreakLevel { get; }

    /// <summary>For whom levels are made.</summary>
    string M3Segmentation { get; }

    /// <summary>One of <see cref="AuthStateAttribute"/>.</summary>
    string AuthState { get; }
}
