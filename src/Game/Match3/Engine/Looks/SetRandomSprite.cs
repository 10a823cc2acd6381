using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Gives its object one of several pictures.</summary>
public sealed class SetRandomSprite : Component
{
    [Authored] private Target target = default;
    [Authored] private List<Sprite> sprites = [];

    protected override void OnStart()
    {
        if (sprites.Count == 0)
            return;
        var sprite = sprites[Randomness.Looks.Next(sprites.Count)];
        if (target == Target.Sprite && GetComponent<SpriteRenderer>() is { } renderer)
            renderer.Sprite = sprite;
        else if (target == Target.Image && GetComponent<Image>() is { } image)
            image.Sprite = sprite;
    }

    /// <summary>What shows the picture.</summary>
    public enum Target
    {
        Sprite = 0,
        Image = 1,
    }
}
