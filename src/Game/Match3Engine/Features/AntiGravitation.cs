/*
 * Holds the authored parts of a level extension that is set up from a LevelExtensionInfo: a wind
 * effect template, a tween sequence for moving it and a delay that stays 5 unless authored
 * otherwise.
 */
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.AntiGravitation;

/// <summary>Lets chips fall to other sides, and shows it by wind.</summary>
public sealed class AntiGravitation : BaseLevelExtension
{
    [Inject] private Slots _slots = null!;
    [Authored] private IEffect? _windEffectTemplate = null;
    [Authored] private ITweenSequenceData? _windMoveTweenClip = null;
    [Authored] private float _delayBeforeShowWindEffect = 5;

    public override void Setup(LevelExtensionInfo info) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
