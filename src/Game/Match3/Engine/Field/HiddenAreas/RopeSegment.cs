namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A piece of a curtain's rope.</summary>
public sealed class RopeSegment : Component
{
    [Authored] private SpriteRenderer _spriteRenderer = null!;

    public SpriteRenderer SpriteRenderer => _spriteRenderer;
}
