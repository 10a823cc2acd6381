using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A counter for chips of one colour.</summary>
public sealed class ColorTargetCounter : TargetCounter
{
    [Authored] private ITweenSequenceData? _pulsingHudGoalHintTweenClip = null;
    [Authored] private Transform? _glowTarget = null;
    [Authored] private ITweenSequenceData? _glowHudGoalHintTweenClip = null;
    private readonly List<ITweenSequence> _playableTweens = [];
    private List<SetSpriteColor>? _setSpriteColor;
    private ItemColor _color;

    public ItemColor Color
    {
        get => _color;
        set
        {
            _color = value;
            UpdateColor(value);
        }
    }

    private List<SetSpriteColor> ColoredViews =>
        _setSpriteColor ??= SceneObject.GetComponentsInChildren<SetSpriteColor>(includeInactive: true);

    public void UpdateColor(ItemColor color)
    {
        if (ColoredViews.Count == 0)
            return;
        ColoredViews.ForEach(view => view.SetColor(color));
        GoalSprite = ColoredViews[0].Sprite;
    }

    /// <summary>The icon for a colour, whatever colour the counter has.</summary>
    public Sprite? GetIcon(ItemColor color) => ColoredViews.FirstOrDefault()?.GetSprite(color);

    public override void PlayHintAnimation()
    {
        if (IsCompleted)
            return;
        PlayHint(_pulsingHudGoalHintTweenClip, nodeTarget, "PulsingHudGoalHintTweenClip");
        PlayHint(_glowHudGoalHintTweenClip, _glowTarget, "GlowHudGoalHintTweenClip");
    }

    protected override void OnSceneObjectDestroyed()
    {
        _playableTweens.ForEach(tween => tween.Stop());
        _playableTweens.Clear();
        base.OnSceneObjectDestroyed();
    }

    private void PlayHint(ITweenSequenceData? clip, Transform? target, string name)
    {
        if (clip is null || target is null)
        {
            Log.Warning($"#Hint# Can't play {name} because tween data is null");
            return;
        }
        var tween = clip.CreateTweenSequence(target);
        _playableTweens.Add(tween);
        tween.OnComplete(() => _playableTweens.Remove(tween)).Play(0);
    }
}

/// <summary>How numbers of a colour are written.</summary>
public record struct MaterialByColor(ItemColor ItemColor, TextStyle? Material);
