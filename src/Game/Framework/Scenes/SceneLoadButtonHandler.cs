using Engine.UI;

namespace Orvat.Framework.Scenes.Impl;

/// <summary>Makes the button beside it load a scene, once.</summary>
public sealed class SceneLoadButtonHandler : FrameworkBehaviour<IScenes>
{
    [Authored] private SceneLoadData _loadData = null!;

    [Inject] private IScenes _scenes = null!;

    private Button _button = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _button = SceneObject.RequireComponent<Button>();
        _button.Clicked += LoadScene;
    }

    private void LoadScene()
    {
        if (_scenes.IsLoading)
            return;
        _button.Interactable = false;
        _scenes.LoadScene(_loadData).Forget();
    }
}
