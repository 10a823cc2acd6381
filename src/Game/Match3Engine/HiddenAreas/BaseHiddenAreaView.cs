/*
 * Keeps the authored settings of the picture and the area that it belongs to; the sizes can be
 * read from outside but are set only by this class. Setup takes the area, and SetupBackgroundView
 * is a separate hook, so a subclass can change the background alone.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lays a picture over the slots of a hidden area.</summary>
public class BaseHiddenAreaView : Component
{
    [Authored] private MatchThreeSettings _match3Settings = null!;
    /// <summary>
    /// May be null, so users of BackgroundSpriteRenderer have to allow for a view without a
    /// background.
    /// </summary>
    [Authored] private SpriteRenderer? _backgroundSpriteRenderer = null;
    [Authored] private Vector2 _backgroundSpriteSizeOffset = default;

    public MatchThreeSettings Match3Settings => _match3Settings;

    public SpriteRenderer? BackgroundSpriteRenderer => _backgroundSpriteRenderer;

    public BaseHiddenArea? HiddenArea { get; private set; }

    public Vector2 OccupiedSlotsRectSize { get; private set; }

    public Vector2 StartBackgroundSpriteSize { get; private set; }

    /// <summary>
    /// The view's own transform, unless a subclass names another root.
    /// </summary>
    public virtual Transform ViewRootTransform => Transform;

    public virtual void Setup(BaseHiddenArea hiddenArea) => throw new NotImplementedException();

    protected virtual void SetupBackgroundView() => throw new NotImplementedException();
}
