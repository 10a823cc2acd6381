using Orvat.DeveVudodad.LiveOps;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Has neither icon nor window of its own: the bank shows it.</summary>
public abstract class BankOfferAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, OfferServices own)
    : BundleOfferAction(launchData, services, own)
{
    public override bool ShouldShowHudView => false;

    protected override bool NeedStartTimerFirstTimeImmediate => true;
}
