using Orvat.HollinOfUsko.UserReview.Impl;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class UserReviewSave : IUserReviewSavesPart
{
    public void SetScenarioCompleted(int scenarioId, bool isCompleted)
    {
        if (isCompleted)
            CompletedScenarios.AddOnce(scenarioId);
        else
            CompletedScenarios.Remove(scenarioId);
    }

    public bool IsScenarioCompleted(int scenarioId) => CompletedScenarios.Contains(scenarioId);
}
