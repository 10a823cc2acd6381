using Engine.Reactive;
using Orvat.Framework.Cheats.Impl;
using R3;

namespace Orvat.Framework.Cheats;

/// <summary>The base of what testers find in ordinary windows and scenes. Players never see it.</summary>
/// <typeparam name="T">The service that it works on.</typeparam>
public abstract class CheatComponent<T> : FrameworkBehaviour<T>
{
    [Inject(Optional = true)] private CheatsModule? _cheatsModule = null;

    protected override void OnWake()
    {
        base.OnWake();
        if (_cheatsModule is null)
            SceneObject.SetActive(false, "there is no testers' panel");
        else
            _cheatsModule.IsCheatsComponentsVisible.Subscribe(isVisible => SceneObject.SetActive(isVisible)).AddTo(this);
    }
}
