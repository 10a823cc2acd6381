using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Hides the view beside it as soon as all goals are reached.</summary>
public sealed class Match3ViewController : Component
{
    [Inject] private IMatch3Scene _match3SceneModule = null!;
    private IView _view = null!;

    protected override void OnWake() => _view = SceneObject.RequireComponent<IView>();

    protected override void OnEnable() => _match3SceneModule.OnAllTargetsIsReached += _view.Hide;

    protected override void OnDisable() => _match3SceneModule.OnAllTargetsIsReached -= _view.Hide;
}
