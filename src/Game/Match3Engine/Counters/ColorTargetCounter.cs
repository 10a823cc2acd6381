using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A counter for chips of one colour.</summary>
public sealed class ColorTargetCounter : TargetCounter
{
    [Authored] private ITweenSequenceData? _pulsingHudGoalHintTweenClip = null;
    [Authored] private Transform? _glowTarget = null;
    [Authored] private ITweenSequenceData? _glowHudGoalHintTweenClip = null;

    public ItemColor Color
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public void UpdateColor(ItemColor color) => throw new NotImplementedException();

    public override void PlayHintAnimation() => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();

    protected override void OnSceneObjectDestroyed() => throw new NotImplementedException();
}
