using Engine.Reactive;
using Engine.UI;
using R3;

namespace Orvat.Framework.Cheats.Impl;

/// <summary>Opens the testers' panel, and makes way for it.</summary>
public sealed class CheatPanelButton : Component
{
    [Authored] private CanvasGroup _look = null!;

    [Inject] private CheatsModule _cheats = null!;

    // They outlive each closing of the button, and end with it.
    protected override void OnWake()
    {
        SceneObject.RequireComponent<Button>().Clicked += _cheats.ShowCheatsPanel;
        _cheats.IsWindowVisible.Subscribe(isVisible => SceneObject.SetActive(!isVisible)).AddTo(this);
        _cheats.IsCheatsButtonActive.Subscribe(isActive => SceneObject.SetActive(isActive)).AddTo(this);
        // Unseen it still answers.
        _cheats.IsCheatsButtonVisible.Subscribe(isVisible => _look.Alpha = isVisible ? 1 : 0).AddTo(this);
    }
}
