using Engine.UI;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>Lets pictures behind a scrolled row move along, each at its own pace. A picture repeats itself four times, so that it never runs out.</summary>
public sealed class ObjectParallaxScrollRect : Component
{
    [Authored] private ScrollView _scrollView = null!;
    [Authored] private List<ParallaxItems> _parallaxItems = [];

    protected override void OnStart() => _scrollView.Moved += Follow;

    protected override void OnDestroy() => _scrollView.Moved -= Follow;

    private void Follow(Vector2 position)
    {
        var way = position.X * _scrollView.Content!.Size.X / ((RectTransform)_scrollView.Transform).Size.X;
        foreach (var (layer, power) in _parallaxItems)
            layer.AnchoredPosition = layer.AnchoredPosition with { X = way * power % (layer.Size.X / 4) };
    }

    /// <param name="ParallaxPower">Reference pixels for each width of the row that passes. Below 0 it moves as the row does.</param>
    public sealed record ParallaxItems(RectTransform TargetObject, float ParallaxPower);
}
