using Engine.Animation;
using Engine.UI;
using R3;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>A slider whose way to a new value can be awaited.</summary>
public class AsyncProgressBar : Component
{
    private readonly ReactiveProperty<float> _displayedProgress = new();

    [Authored] private Slider _slider = null!;
    [Authored] private float _timeDelayInSeconds = 1;

    private Tween? _activeTweener;

    public float TargetProgress { get; set; }

    public ReadOnlyReactiveProperty<float> CurrentProgress => _displayedProgress;

    /// <summary>Ends when the slider has arrived, or when a later call took over.</summary>
    public async ValueTask SetTargetProgress(float value)
    {
        TargetProgress = value;
        _activeTweener?.Kill();
        var tween = new FloatTween(() => _slider.Value, progress => _slider.Value = progress, value, _timeDelayInSeconds);
        _activeTweener = tween;
        tween.Play();
        await tween.WaitAsync();
    }

    public void ResetProgress(float progress)
    {
        TargetProgress = progress;
        UpdateDisplayedProgress(progress);
    }

    public void SetActive(bool isActive) => SceneObject.SetActive(isActive);

    protected override void OnWake() => UpdateDisplayedProgress(TargetProgress);

    protected override void OnDestroy() => _activeTweener?.Kill();

    protected virtual void UpdateDisplayedProgress(float progress)
    {
        _slider.Value = Math.Clamp(progress, 0, 1);
        _displayedProgress.Value = progress;
    }
}
