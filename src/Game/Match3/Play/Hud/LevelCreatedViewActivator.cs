/*
 * Hides a view in OnStart and shows it at the first OnShowHud of the scene submodule.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>Holds something back until the level's own HUD is there.</summary>
public sealed class LevelCreatedViewActivator : FrameworkBehaviour<BaseMatch3SceneSubmodule>
{
    [Inject] private BaseMatch3SceneSubmodule _match3SceneSubmodule = null!;

    [Authored] private SceneObject _view = null!;

    protected override void OnStart()
    {
        _view.SetActive(false);
        _match3SceneSubmodule.OnShowHud += Activate;
    }

    protected override void OnDestroy()
    {
        if (Container is not null)
            _match3SceneSubmodule.OnShowHud -= Activate;
    }

    private void Activate()
    {
        // Unsubscribes at once, so later events leave the view alone. Removing the handler again
        // in OnDestroy does no harm.
        _match3SceneSubmodule.OnShowHud -= Activate;
        _view.SetActive(true);
    }
}
