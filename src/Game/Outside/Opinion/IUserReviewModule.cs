using Orvat.Framework;

namespace Orvat.HollinOfUsko.UserReview;

/// <summary>Asks players now and then whether they like the game: those who do for a word in the store, the others for a letter.</summary>
public interface IUserReviewModule : IModule
{
    /// <summary>The player has said that they like the game, or why not.</summary>
    event Action? OnUserReviewCompleted;

    /// <summary>The question of a scenario was answered or closed.</summary>
    event Action<int>? OnReviewScenarioCompleted;

    /// <summary>Empty if nobody reads letters there.</summary>
    string UserSupportEmail { get; }

    /// <summary>Until the window is closed.</summary>
    Task ShowUserReviewWindow();

    void ShowUserReviewNativeWindow();

    void ShowUserOpinionReportWindow();

    /// <summary>Who has answered is asked no more.</summary>
    void SetUserReviewCompleted(bool isCompleted);

    bool IsUserReviewCompleted();

    bool IsReviewScenarioCompleted(int scenarioId);
}

public interface IUserReviewConfig
{
    string UserSupportEmail { get; }

    int LastBigUpdateBundleVersion { get; }

    bool BigUpdateResetsReview { get; }
}

/// <summary>Asks somebody who likes the game to rate it where it is sold.</summary>
public interface IStoreReview
{
    void RequestRating();
}
