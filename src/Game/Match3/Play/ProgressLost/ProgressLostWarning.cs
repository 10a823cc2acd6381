using Orvat.Framework;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Holds back whoever gives a level up, in up to two steps, with what goes along with it.</summary>
public sealed class ProgressLostWarning : FrameworkBehaviour<ProgressLostAggregator>
{
    /// <summary>Nobody has read what is to be lost before that: whoever presses again has not yet seen the button's answer.</summary>
    private const double SecondsToRead = 0.8;

    [Inject] private ProgressLostAggregator _progressLostAggregator = null!;

    /// <summary>What the window says before any warning.</summary>
    [Authored] private SceneObject _firstStage = null!;
    [Authored] private ITweenSequenceData? _firstStageHideTween = null;
    [Authored] private SceneObject _step2Bubble = null!;
    [Authored] private ITweenSequenceData? _step2ShowTween = null;
    [Authored] private ITweenSequenceData? _step2HideTween = null;
    [Authored] private SceneObject _step3Bubble = null!;
    [Authored] private ITweenSequenceData? _step3ShowTween = null;

    private double _warnedAt = double.NegativeInfinity;

    public bool WasStep2Showed { get; private set; }

    public bool WasStep3Showed { get; private set; }

    /// <summary>Nothing holds the player any more.</summary>
    public bool WasAllProgressLostShowed => WasStep2Showed && WasStep3Showed;

    /// <summary>Shows the next step at which something would be lost; false when there is none left, and the last one has been there long enough.</summary>
    public bool TryWarn()
    {
        if (GameTime.Unscaled.Now - _warnedAt < SecondsToRead)
            return true;
        if (!WasStep2Showed)
        {
            WasStep2Showed = true;
            if (HasLosses(ProgressLostStep.Step2))
            {
                Hide(_firstStage, _firstStageHideTween);
                Show(_step2Bubble, _step2ShowTween);
                return true;
            }
        }
        if (WasStep3Showed)
            return false;
        WasStep3Showed = true;
        if (!HasLosses(ProgressLostStep.Step3))
            return false;
        if (_step2Bubble.IsActive)
            Hide(_step2Bubble, _step2HideTween);
        else if (_firstStage.IsActive)
            Hide(_firstStage, _firstStageHideTween);
        Show(_step3Bubble, _step3ShowTween);
        return true;
    }

    protected override void OnWake()
    {
        base.OnWake();
        _step2Bubble.SetActive(false);
        _step3Bubble.SetActive(false);
    }

    private static void Hide(SceneObject stage, ITweenSequenceData? tween)
    {
        if (tween is null)
            stage.SetActive(false);
        else
            tween.CreateTweenSequence(stage.Transform).OnComplete(() => stage.SetActive(false)).Play(0);
    }

    private void Show(SceneObject bubble, ITweenSequenceData? tween)
    {
        _warnedAt = GameTime.Unscaled.Now;
        bubble.SetActive(true);
        tween?.CreateTweenSequence(bubble.Transform).Play(0);
    }

    /// <summary>Everybody knows that a level costs a life: that alone is no reason to ask once more.</summary>
    private bool HasLosses(ProgressLostStep step) =>
        _progressLostAggregator.UpdateAndGetProgressLostDates(step).Exists(loss => loss.LostType != ProgressLostType.Life);
}
