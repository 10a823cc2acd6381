using Engine.UI;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>One thing that a won level pays. Its icon is a picture or an object.</summary>
public sealed class LevelRewardHintObject : Component
{
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private Image _icon = null!;
    [Authored] private SceneObject _iconContainer = null!;
    [Authored] private Text _amount = null!;

    public void Initialize(Sprite? icon, int amount)
    {
        _icon.Sprite = icon;
        _amount.Value = $"{amount}";
    }

    public void Initialize(SceneObject icon, int amount)
    {
        _icon.SceneObject.SetActive(false);
        _instantiator.Create(icon, _iconContainer);
        _amount.Value = $"{amount}";
    }
}
