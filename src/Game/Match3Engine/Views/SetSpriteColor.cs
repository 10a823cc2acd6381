using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Gives a view the colour of an item, or its picture for that colour.</summary>
public class SetSpriteColor : Component, IColoredView
{
    [Authored] public Target target = default;
    [Authored] public Action action = default;
    [Authored] public List<SpriteInfo> sprites = [];

    /// <summary>Of a picture or a mask.</summary>
    public Sprite? Sprite
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public void SetColor(ItemColor color) => throw new NotImplementedException();

    public Sprite? GetSprite(ItemColor color) => throw new NotImplementedException();

    protected virtual void ChangeColorSprite(ItemColor color) => throw new NotImplementedException();

    /// <summary>What is coloured.</summary>
    public enum Target
    {
        Sprite = 0,
        Image = 1,
        Text = 2,
        ParticleSystem = 3,
        TrailRenderer = 4,
        SpriteMask = 5,
    }

    /// <summary>How it is coloured.</summary>
    public enum Action
    {
        ChangeColor = 0,
        ChangeSprite = 1,
    }

    /// <summary>The picture for a colour.</summary>
    public record struct SpriteInfo(ItemColor color, Sprite? sprite);
}
