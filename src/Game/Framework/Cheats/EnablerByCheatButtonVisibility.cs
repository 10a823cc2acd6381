using Engine.Reactive;
using Orvat.Framework.Cheats.Impl;
using R3;

namespace Orvat.Framework.Cheats;

/// <summary>Hides something of the testers together with the button of their panel, as for pictures of the game.</summary>
public sealed class EnablerByCheatButtonVisibility : FrameworkBehaviour<CheatsModule>
{
    [Inject] private CheatsModule _cheats = null!;

    [Authored] private SceneObject _target = null!;

    protected override void OnStart() => _cheats.IsCheatsButtonVisible.Subscribe(isVisible =>
    {
        if (_target.Exists())
            _target.SetActive(isVisible);
    }).AddTo(this);
}
