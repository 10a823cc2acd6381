/*
 * Registers the cut scene and skip modules with a container, along with the resources passed in,
 * and returns that container so that calls can be chained. BindCutScenes also logs each
 * CutSceneStateSignal, which CutScenesModule fires for a scene it has accepted.
 */
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.SkipButton.Impl;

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

    public static Container BindSkipCutscene(this Container container, SkipCutsceneResourcesProvider resources)
    {
        container.Bind<SkipCutsceneResourcesProvider>().ToInstance(resources);
        container.BindAll<SkipCutsceneModule>();
        return container;
    }
}
