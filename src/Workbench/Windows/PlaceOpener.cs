using Engine;
using Engine.Injection;
using Engine.UI;
using Orvat.Framework.Scenes;
using Orvat.Framework.Scenes.Impl;

namespace Workbench.Windows;

/// <summary>Lets the button beside it load a scene, each time anew.</summary>
public sealed class PlaceOpener : Component
{
    [Authored] private SceneLoadData _place = null!;

    [Inject] private IScenes _scenes = null!;

    protected override void OnWake() => GetComponent<Button>()!.Clicked += () => _scenes.LoadScene(_place).Forget();
}
