/*
 * Passes each authored asset to the extension method of its feature, which does the actual
 * binding; live ops take two assets and the cascade takes none. The class makes and resolves
 * nothing itself, so adding an event means one field, if it has data, and one call.
 */
using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.HotOffers;
using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Offers;
using Orvat.DeveVudodad.Offers.Impl;
using Orvat.DeveVudodad.ReturnReward;
using Orvat.DeveVudodad.ReturnReward.Impl;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds what runs for some days.</summary>
public sealed class EventsInstaller : ContextInstaller
{
    /// <summary>
    /// These fields have no usable default: null! only quiets the compiler, and the values have to
    /// be authored before InstallBindings runs.
    /// </summary>
    [Authored] private LiveOpsResourcesData _liveOps = null!;
    [Authored] private OnboardingCalendarConfig _onboardingCalendar = null!;
    [Authored] private OfferResourcesProvider _offers = null!;
    [Authored] private HotOffersResourcesProvider _hotOffers = null!;
    [Authored] private ReturnRewardResourcesProvider _returnReward = null!;

    public override void InstallBindings()
    {
        Container.BindLiveOps(_liveOps, _onboardingCalendar);
        Container.BindCascade();
        Container.BindOffers(_offers);
        Container.BindHotOffers(_hotOffers);
        Container.BindReturnReward(_returnReward);
    }
}
