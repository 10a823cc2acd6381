namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>A picture to hide and its size in slots.</summary>
public record struct HiddenObjectInfo(int type, int width, int height, Sprite? sprite, Sprite? shadowSprite);
