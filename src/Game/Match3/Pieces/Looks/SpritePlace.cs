namespace Orvat.HollinOfUsko.Match3.Impl;

internal static class SpritePlace
{
    /// <summary>Where a sprite lies in the picture that it shares with others, for shaders: corner and size.</summary>
    public static Vector4 GetPlace(this Sprite sprite) =>
        new(sprite.TextureRect.Min.X, sprite.TextureRect.Min.Y, sprite.TextureRect.Size.X, sprite.TextureRect.Size.Y);
}
