using Orvat.DeveVudodad.Advisor.Impl;
using Orvat.DeveVudodad.City.Impl;
using Orvat.Framework.ContainerExtension;
using Orvat.HollinOfUsko.Input.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.City;

public static class CityBindings
{
    /// <summary>Needs the player's progress, the quests and the choice of levels.</summary>
    public static Container BindCity(this Container container, CityResourcesProvider resources, AreasResourcesProvider areas, UskoCityCameraConfig camera)
    {
        container.Bind<CityResourcesProvider>().ToInstance(resources);
        container.Bind<AreasResourcesProvider>().ToInstance(areas);
        container.Bind<UskoCityCameraConfig>().ToInstance(camera);
        container.BindAll<CityModule>();
        container.BindAll<CityReadAhead>().Later();
        container.BindAll<UskoSceneReloader>();
        container.BindAll<CityMediator>().NonLazy();
        container.BindAll<CityQuestGiverCameraFocusGate>();
        container.BindAll<WishLesson>().NonLazy();
        container.BindAll<CharactersPortraitProvider>();
        container.BindAll<UskoCityCameraController>();
        container.BindAll<AdvisorModule>();
        var starts = container.BindAbstractFactory<ICityCameraStartPositionGetterData, ICityCameraStartPositionGetter>();
        starts.To<CityCameraStartPositionGetterData, CityCameraStartPositionGetter>();
        starts.To<CityCameraStartPositionByCityObjectGetterData, CityCameraStartPositionByCityObjectGetter>();
        container.BindTeaserEvents();
        container.BindMapEvents();
        return container;
    }
}
