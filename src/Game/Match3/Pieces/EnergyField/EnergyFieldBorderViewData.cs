using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A piece of a field's rim, with a lamp for each hit that its slot has taken.</summary>
public sealed class EnergyFieldBorderViewData : Component
{
    /// <summary>The lamps. They go on one by one.</summary>
    [Authored] private List<SceneObject> _hideOnHitTargets = [];

    [Authored] private List<SceneObject> _hideOnLastHitTargets = [];
    [Authored] private Transform? _effectTransform = null;
    [Authored] private IEffect? _hitReactionBorderEffect = null;
    [Authored] private IEffect? _lastHitReactionBorderEffect = null;

    public IReadOnlyList<SceneObject> HideOnHitTargets => _hideOnHitTargets;

    public IReadOnlyList<SceneObject> HideOnLastHitTargets => _hideOnLastHitTargets;

    public Transform? EffectTransform => _effectTransform;

    /// <summary>The animation that each lamp goes on with.</summary>
    public ITweenSequence?[] ActiveShowTween { get; private set; } = [];

    /// <summary>The light that has come to rest here.</summary>
    public IEffect? LightEffect { get; private set; }

    public IEffect? EmittedLastHitReactionBorderEffect { get; set; }

    /// <summary>Makes the piece ready; false when it has no lamps.</summary>
    public bool HasValidContract()
    {
        ActiveShowTween = new ITweenSequence?[_hideOnHitTargets.Count];
        return _hideOnHitTargets.Count > 0;
    }

    public IEffect? GetReaction(bool isLastStage) => isLastStage ? _lastHitReactionBorderEffect : _hitReactionBorderEffect;

    public void StopAllShowTween()
    {
        foreach (var tween in ActiveShowTween)
            tween?.Stop();
        Array.Clear(ActiveShowTween);
    }

    public void SetLightEffect(IEffect? effect)
    {
        LightEffect = effect;
        effect?.SceneObject.SetParent(_effectTransform?.SceneObject, ParentMode.Reset);
    }
}
