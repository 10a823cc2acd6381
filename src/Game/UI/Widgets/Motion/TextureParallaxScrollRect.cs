using Engine.UI;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>Lets patterns behind a scrolled list pass by, each at its own pace. They are tiled images, which stay where they are and never run out.</summary>
public sealed class TextureParallaxScrollRect : Component
{
    [Authored] private ScrollView _scrollView = null!;
    [Authored] private List<ParallaxItems> _parallaxItems = [];
    [Authored] private bool _useAxisX = true;
    [Authored] private bool _useAxisY = false;

    protected override void OnStart() => _scrollView.Moved += Follow;

    protected override void OnDestroy() => _scrollView.Moved -= Follow;

    private void Follow(Vector2 position)
    {
        var way = position * _scrollView.Content!.Size / ((RectTransform)_scrollView.Transform).Size;
        foreach (var (pattern, power) in _parallaxItems)
            pattern.TileShift = new Vector2(_useAxisX ? way.X * power : 0, _useAxisY ? way.Y * power : 0);
    }

    /// <param name="ParallaxPower">Tiles for each size of the list's view that passes.</param>
    public sealed record ParallaxItems(Image ImageTarget, float ParallaxPower);
}
