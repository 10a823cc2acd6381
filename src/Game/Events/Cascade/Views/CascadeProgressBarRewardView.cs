using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.LineEvents;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>What the next step pays.</summary>
public sealed class CascadeProgressBarRewardView : Component
{
    [Inject] private ICascade _cascade = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ISound _sound = null!;
    [Inject] private RewardsConstructor _rewardsConstructor = null!;

    [Authored] private LineRewardTemplates _templates = null!;
    [Authored] private ITweenSequenceData _hideTween = null!;
    [Authored] private ITweenSequenceData _showTween = null!;
    [Authored] private ISoundData? _changeSound = null;

    /// <summary>Stands there behind the last step.</summary>
    [Authored] private SceneObject? _doneMark = null;

    private SceneObject? _item;

    public void Init(int collected)
    {
        _item.OrNone()?.Destroy();
        var state = _cascade.GetState();
        _item = state.Steps.ElementAtOrDefault(state.GetFirstLockedStep(collected)) is { } step
            ? _templates.Create([.. _rewardsConstructor.GetResultReward(step.StepName, step.Rewards)], SceneObject, _instantiator).SceneObject
            : null;
        _doneMark?.SetActive(_item is null);
    }

    /// <summary>Another one takes its place, or the mark behind the last.</summary>
    public async Task SetNewRewardAsync(int collected, CancellationToken cancellation)
    {
        if (_changeSound is not null)
            _sound.PlaySound(_changeSound);
        if (_item is not null)
            await _hideTween.PlayAsync(_item.Transform, cancellation);
        cancellation.ThrowIfCancellationRequested();
        Init(collected);
        if ((_item ?? _doneMark) is { } shown)
            await _showTween.PlayAsync(shown.Transform, cancellation);
    }
}
