using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.QuestsStreak.Impl;

/// <summary>A target. An arrow hits it while no level is lost, and breaks with the first that is.</summary>
public sealed class ArrowTargetTimeLineView : Component
{
    [Authored] private Transform _target = null!;
    [Authored] private Transform _arrow = null!;

    /// <summary>The arrow's two halves.</summary>
    [Authored] private Transform _feathers = null!;
    [Authored] private Transform _point = null!;

    [Authored] private ITweenSequenceData _arrowFlies = null!;
    [Authored] private ITweenSequenceData _targetShakes = null!;
    [Authored] private ITweenSequenceData _feathersFall = null!;

    /// <summary>When the arrow arrives, and how long each animation takes.</summary>
    [Authored] private float _hitSeconds = 0;
    [Authored] private float _inTargetSeconds = 0;
    [Authored] private float _brokenSeconds = 0;

    public void ShowDefault(bool hasArrow) => ShowArrow(isWhole: hasArrow, isBroken: false);

    /// <summary>Answers how many seconds it takes.</summary>
    public float PlayArrowInTarget()
    {
        ShowArrow(isWhole: true, isBroken: false);
        _arrowFlies.CreateTweenSequence(_arrow).Play(0);
        _targetShakes.CreateTweenSequence(_target).Play(_hitSeconds);
        return _inTargetSeconds;
    }

    /// <summary>Answers how many seconds it takes.</summary>
    public float PlayArrowBroken()
    {
        ShowArrow(isWhole: false, isBroken: true);
        _targetShakes.CreateTweenSequence(_target).Play(0);
        _feathersFall.CreateTweenSequence(_feathers).Play(0);
        return _brokenSeconds;
    }

    private void ShowArrow(bool isWhole, bool isBroken)
    {
        _arrow.SceneObject.SetActive(isWhole);
        _feathers.SceneObject.SetActive(isBroken);
        _point.SceneObject.SetActive(isBroken);
    }
}
