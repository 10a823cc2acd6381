/*
 * Sizes and centres a background sprite over the rectangle of a hidden area. Setup reads SizeX and
 * SizeY, so the area must have its own level data before it passes itself in.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lays a picture over the slots of a hidden area.</summary>
public class BaseHiddenAreaView : Component
{
    [Authored] private MatchThreeSettings _match3Settings = null!;
    [Authored] private SpriteRenderer? _backgroundSpriteRenderer = null;
    [Authored] private Vector2 _backgroundSpriteSizeOffset = default;

    public MatchThreeSettings Match3Settings => _match3Settings;

    public SpriteRenderer? BackgroundSpriteRenderer => _backgroundSpriteRenderer;

    public BaseHiddenArea? HiddenArea { get; private set; }

    public Vector2 OccupiedSlotsRectSize { get; private set; }

    public Vector2 StartBackgroundSpriteSize { get; private set; }

    public virtual Transform ViewRootTransform => Transform;

    public virtual void Setup(BaseHiddenArea hiddenArea)
    {
        HiddenArea = hiddenArea;
        // With 3 by 2 slots of size 1 the rectangle is (3, 2), and the root moves by ((3, 2) - (1,
        // 1)) / 2 = (1, 0.5), from the lower left slot to the middle of the area.
        OccupiedSlotsRectSize = new Vector2(hiddenArea.SizeX, hiddenArea.SizeY) * _match3Settings.SlotSize;
        // The area itself stands in the middle of its lower left slot.
        ViewRootTransform.LocalPosition = ((OccupiedSlotsRectSize - new Vector2(_match3Settings.SlotSize)) / 2).To3D();
        SetupBackgroundView();
    }

    protected virtual void SetupBackgroundView()
    {
        // Searches the children, inactive ones too, only when no renderer is authored. A view
        // without one is allowed and just skips the sizing.
        _backgroundSpriteRenderer ??= ViewRootTransform.SceneObject.GetComponentInChildren<SpriteRenderer>(includeInactive: true);
        if (_backgroundSpriteRenderer is null)
            return;
        StartBackgroundSpriteSize = OccupiedSlotsRectSize + _backgroundSpriteSizeOffset;
        _backgroundSpriteRenderer.Transform.LocalPosition = Vector3.Zero;
        _backgroundSpriteRenderer.Size = StartBackgroundSpriteSize;
    }
}
