using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.UserReview.Impl;

/// <summary>Asking the player for a review.</summary>
public interface IUserReviewSavesPart : ISavesPart
{
    int CurrentUserReviewScenario { get; set; }

    bool IsReviewCompleted { get; set; }

    int LastKnownBigUpdateBundleVersion { get; set; }

    void SetScenarioCompleted(int scenarioId, bool isCompleted);

    bool IsScenarioCompleted(int scenarioId);
}
