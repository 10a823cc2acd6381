using Orvat.DeveVudodad.LiveOps;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class FinishedOnboardingActionData : IFinishedOnboardingActionData
{
    public string[] GetGroups() => [.. Groups];
}
