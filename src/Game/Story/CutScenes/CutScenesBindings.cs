using Orvat.DeveVudodad.CutScenes.Impl;

namespace Orvat.DeveVudodad.CutScenes;

public static class CutScenesBindings
{
    public static Container BindCutScenes(this Container container, CutScenesResourcesProvider resources)
    {
        container.DeclareSignal<CutSceneStateSignal>();
        container.BindSignal<CutSceneStateSignal>(signal => Log.Info(signal.ToString()));
        container.BindAll<CutScenesResourcesProvider>().ToInstance(resources);
        container.BindAll<CutScenesModule>();
        return container;
    }
}
