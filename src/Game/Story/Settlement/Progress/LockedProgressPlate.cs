using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Says that everything is built for now.</summary>
public sealed class LockedProgressPlate : Component
{
    private IInitializableView? _view;

    public void Show()
    {
        SceneObject.SetActive(true);
        View.Show();
    }

    public void Hide() => SceneObject.SetActive(false);

    private IInitializableView View => _view ??= SceneObject.RequireComponent<IInitializableView>();
}
