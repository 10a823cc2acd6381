using Engine.UI;
using Orvat.Framework.Assets;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Dresses a window in the theme that content names, or in the one that its occasion brings.</summary>
public sealed class ThemedWindow : Component
{
    [Inject] private IAssets _assets = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private AssetReference<WindowTheme>? _theme = null;
    [Authored] private Image _paper = null!;
    [Authored] private List<Image> _frame = [];
    [Authored] private Image _ribbon = null!;
    [Authored] private List<Image> _ornaments = [];
    [Authored] private SceneObject _scene = null!;

    public void Dress(IAssetReference<WindowTheme>? reference)
    {
        if (reference is null || _assets.GetAsset(reference) is not { } theme)
            return;
        _paper.Color = theme.Paper;
        _frame.ForEach(part => part.Color = theme.Frame);
        _ribbon.Color = theme.Ribbon;
        foreach (var ornament in _ornaments)
        {
            ornament.Sprite = theme.Ornament;
            ornament.SceneObject.SetActive(theme.Ornament is not null);
        }
        if (theme.Scene is { } scene)
            _instantiator.Create(scene, _scene);
    }

    protected override void OnWake() => Dress(_theme);
}
