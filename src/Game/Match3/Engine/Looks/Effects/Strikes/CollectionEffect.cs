/*
 * Shows a collected content as a picture flying to its counter. OnWake records the authored
 * pictures in two PictureBoxes, Initialize puts them back, and SetItem then copies the look of the
 * content, so it has to come after both. Logic holds the flight back if others began at the same
 * point in this frame; that count is static and shared by all flights. ForceComplete and EndAll
 * cut the flight short but still report the arrival.
 */
using System.Runtime.CompilerServices;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A collected content on its way to its counter.</summary>
public class CollectionEffect : NodeEffect
{
    /// <summary>
    /// The frame that the counts in EffectsInPoint belong to.
    /// </summary>
    private static int _countedFrame;

    [Authored] public SpriteRenderer? icon = null;
    [Authored] public SpriteRenderer? effectIconShadow = null;

    /// <summary>The flight shows its own picture, not that of what is collected.</summary>
    [Authored] private bool _setEffectIcon = false;

    [Authored] private bool _applyItemRotation = false;
    private PictureBox? _iconBox;
    private PictureBox? _shadowBox;

    /// <summary>Flights that began at one point in this frame, so that they follow each other.</summary>
    public static Dictionary<Vector3, int> EffectsInPoint { get; } = [];

    public override void Initialize()
    {
        base.Initialize();
        _iconBox?.Reset();
        _shadowBox?.Reset();
    }

    /// <summary>Takes over the look of what is collected.</summary>
    public void SetItem(BaseSlotContent? item) => SetItem(item, (item as IColored)?.Color ?? ItemColor.Unknown);

    public void SetItem(BaseSlotContent? item, ItemColor color)
    {
        // Looks for a child named Icon first and asks the content's view after that. If neither
        // has one, or there is no item, the authored picture stays.
        if (_setEffectIcon || (item?.SceneObject.Find("Icon") ?? item?.SceneObject.GetComponent<BaseSlotContentView>()?.Icon) is not { } itemIcon)
            return;
        var itemShadow = itemIcon.Find("Shadow");
        // A coloured sprite serves for both icon and shadow, and this way out leaves the rotation
        // as authored.
        if (ItemColorUtils.IsPhysical(color) && itemIcon.GetComponent<SetSpriteColor>()?.GetSprite(color) is { } colored)
        {
            SetIcon(colored);
            if (itemShadow is not null)
                SetShadow(colored);
            return;
        }
        if (itemIcon.GetComponent<SpriteRenderer>() is { } picture)
            SetIcon(picture.Sprite);
        if (itemShadow?.GetComponent<SpriteRenderer>() is { } shadow)
            SetShadow(shadow.Sprite);
        if (!_applyItemRotation)
            return;
        if (icon is not null)
            icon.Transform.LocalRotation = itemIcon.Transform.LocalRotation;
        if (effectIconShadow is not null)
            effectIconShadow.Transform.LocalRotation = itemIcon.Transform.LocalRotation;
    }

    public void SetIcon(Sprite? sprite) => _iconBox?.Show(sprite);

    public void SetShadow(Sprite? sprite) => _shadowBox?.Show(sprite);

    /// <summary>For owners that can't wait for any arrival: what was collected counts now, and other effects are gone.</summary>
    public static void EndAll(IReadOnlyList<IEffect> effects)
    {
        // Goes backwards, so that an effect that leaves the list while it ends does not make the
        // loop skip another.
        for (var i = effects.Count - 1; i >= 0; i--)
        {
            if (effects[i] is CollectionEffect collection)
                collection.ForceComplete();
            else
                effects[i].Kill();
        }
    }

    /// <summary>For owners that can't wait for the arrival.</summary>
    public void ForceComplete()
    {
        // Reports first and kills last, so that what was collected is counted before the effect
        // goes.
        InvokeOnReach();
        onComplete();
        Kill();
    }

    protected override void Logic()
    {
        // The first flight in a new frame drops the counts of the frame before.
        if (_countedFrame != GameTime.Frame)
            EffectsInPoint.Clear();
        _countedFrame = GameTime.Frame;
        // The third flight from one point finds 2 and waits twice the queue delay, while the first
        // waits 0. Points must be exactly equal to share a queue.
        var earlier = EffectsInPoint.GetValueOrDefault(startPosition);
        EffectsInPoint[startPosition] = earlier + 1;
        CallAfter(earlier * Match3SceneSubmodule.M3Settings.OnePointCollectionEffectQueueDelay, base.Logic);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _iconBox = PictureBox.Of(icon);
        _shadowBox = PictureBox.Of(effectIconShadow);
    }

    /// <summary>
    /// Runs when the module is loaded, without a call from elsewhere. Static counts outlive a
    /// scene, and Logic would keep them if the frame number happened to equal _countedFrame.
    /// </summary>
    [ModuleInitializer]
    internal static void ResetEffectsInPoint() => RunOnce.BeforeFirstScene(EffectsInPoint.Clear);

    /// <summary>Shows other pictures no larger than the authored one.</summary>
    private sealed class PictureBox(SpriteRenderer renderer)
    {
        /// <summary>
        /// Read when the box is made, so it must be made before another picture is shown.
        /// </summary>
        private readonly Sprite? _sprite = renderer.Sprite;
        private readonly Vector3 _scale = renderer.Transform.LocalScale;
        private readonly Vector3 _rotation = renderer.Transform.LocalRotation;

        public static PictureBox? Of(SpriteRenderer? renderer) => renderer is null ? null : new PictureBox(renderer);

        public void Reset()
        {
            renderer.Sprite = _sprite;
            renderer.Transform.LocalPosition = Vector3.Zero;
            renderer.Transform.LocalRotation = _rotation;
            renderer.Transform.LocalScale = _scale;
        }

        public void Show(Sprite? sprite)
        {
            renderer.Sprite = sprite;
            if (sprite is null || _sprite is null)
                return;
            // Compares both sizes in world units. An authored 1 by 1 and a new 2 by 1 give (0.5,
            // 1); the smaller factor fits both sides and keeps the proportions, so it is shown as
            // 1 by 0.5. Smaller pictures are enlarged in the same way.
            var room = _sprite.Size / _sprite.PixelsPerUnit / (sprite.Size / sprite.PixelsPerUnit);
            // Starts from the authored scale, so that repeated calls don't add up.
            renderer.Transform.LocalScale = _scale * Math.Min(room.X, room.Y);
        }
    }
}
