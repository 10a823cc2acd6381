namespace Orvat.DeveVudodad.LiveOps;

public interface IFinishedOnboardingActionData
{
    string ActionId { get; }

    /// <summary>In UTC.</summary>
    long FinishDateTicks { get; }

    string[] GetGroups();
}
