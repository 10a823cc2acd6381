using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>An event or offer that runs for a while.</summary>
public abstract class BaseLiveOpsAction
{
    public virtual bool NeedExtraShowWindow => false;

    public virtual bool IsExtraShowAfterM3Possible => false;

    public virtual string ExtraShowTargetType => "";

    public virtual int ShowPriority => 0;

    /// <summary>Until the window is done.</summary>
    public abstract Task ShowWindowAsync(
        OfferWindowAnalyticsData analyticsData, bool needWaitForViewStackRelease, bool hidePreviousView, LayersId layersId);

    /// <summary>Ends an event that only waited for its last show.</summary>
    public virtual void TryCompletePendingFinishAfterExtraShow()
    {
    }
}
