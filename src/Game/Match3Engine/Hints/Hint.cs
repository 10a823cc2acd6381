/*
 * Holds what a move hint needs: the finder of possible moves, the contents that are hinted now,
 * the light and border effects, and tween hooks for content that moves, stays in place or is
 * tapped twice. There are two ways in: Show without arguments leaves the choice of the move to
 * this class, while the overload gets the slots and both ends of the move from its caller.
 * Subclasses can change the tweens, the glow delay and that overload, but not the plain Show or
 * Hide.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Shows a player who waits a possible move.</summary>
public class Hint : ILiveContent
{
    [Inject] protected Slots _slots = null!;
    [Inject] protected MovesFinder _movesFinder = null!;
    [Authored] private IEffect? _slotLightEffectTemplate = null;
    [Authored] private TrailEffect? _trailBorder = null;
    [Authored] private float _glowStartDelay = 0;

    /// <summary>How far the moving content is nudged.</summary>
    [Authored] private float _moveContentOffset = 0.1f;

    /// <summary>
    /// A number of frames and not of seconds, so the real time follows the frame rate: 30 frames
    /// last half a second at 60 frames a second, and a whole second at 30.
    /// </summary>
    [Authored] private int _findSolutionsFramesCount = 30;
    /// <summary>
    /// A list of exceptions, whereas _contentWithBorder names the contents that do get a border.
    /// </summary>
    [Authored] private List<ItemColor> _colorsWithoutBorder = [];
    [Authored] private MoveHintSettingsConfig _hintSettingsConfig = null!;
    [Authored] private BorderedContent[] _contentWithBorder = [];

    /// <summary>
    /// A set, so content that is added twice is held once and no order is kept. Subclasses can
    /// change its members but can't replace it.
    /// </summary>
    protected HashSet<IHintTarget> HintedContent { get; } = [];

    /// <summary>Whether hints are shown at all.</summary>
    public bool IsActive
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public bool IsShown { get; private set; }

    protected MoveHintSettingsConfig HintSettingsConfig => _hintSettingsConfig;

    /// <summary>
    /// The authored delay, unless a subclass overrides it; the field itself is private and out of a
    /// subclass's reach.
    /// </summary>
    protected virtual float GlowDelay => _glowStartDelay;

    /// <summary>Shows the hint after a while.</summary>
    public void Show() => throw new NotImplementedException();

    /// <summary>Shows a given move at once.</summary>
    public virtual void Show(Int2[] slots, Int2 from, Int2 to, Action? callback, bool isIgnoreWait) => throw new NotImplementedException();

    public void Hide(bool saveLastMove) => throw new NotImplementedException();

    public void UpdateEndTime() => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    /// <summary>
    /// An override gets both positions ready made, which it needs because the nudge distance is
    /// private to this class.
    /// </summary>
    protected virtual void PlayMoveContentTweenClip(BaseSlotContent content, Vector3 fromPosition, Vector3 toPosition) =>
        throw new NotImplementedException();

    protected virtual void PlayIdleContentTweenClip(BaseSlotContent content) => throw new NotImplementedException();

    protected virtual void PlayDoubleTapTweenClip(BaseSlotContent content) => throw new NotImplementedException();

    protected IEnumerator PlaySlotLightEffect(Slot slot) => throw new NotImplementedException();

    protected IEnumerator PlaySlotLightEffect(Int2 position) => throw new NotImplementedException();

    /// <summary>A content whose moves are shown with a border.</summary>
    public record struct BorderedContent(BaseSlotContent? Content);
}
