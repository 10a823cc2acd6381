/*
 * Reloads the open scene: the city through its own controller, any other through the scenes
 * module, with onUnload passed along.
 */
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.City.Impl;

/// <inheritdoc/>
public sealed class UskoSceneReloader(ICitySceneController citySceneController, IScenes scenesModule) : ISceneReloader
{
    public Task ReloadScene(Func<Task>? onUnload) =>
        citySceneController.IsCitySceneOpened() ? citySceneController.ReloadCityScene(onUnload) : scenesModule.ReloadCurrentScene(onUnload);
}
