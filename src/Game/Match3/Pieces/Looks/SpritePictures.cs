using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The picture of a colour.</summary>
public readonly record struct SpriteByItemColor(ItemColor Color, Sprite? Sprite);

internal static class SpritePictures
{
    /// <summary>For shaders: the corner and the size of a picture in its texture, which it shares with others.</summary>
    public static Vector4 GetPlace(this Sprite picture) =>
        new(picture.TextureRect.Min.X, picture.TextureRect.Min.Y, picture.TextureRect.Size.X, picture.TextureRect.Size.Y);
}
