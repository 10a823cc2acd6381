using System.Globalization;
using Engine.Reactive;
using Engine.UI;
using Orvat.Framework.Localization;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Counts up to the value of the bar beside it, in a localized text.</summary>
public sealed class ProgressLocalizedTextManager : FrameworkBehaviour<GuiModule>, IProgressTextManager
{
    private readonly Queue<int> _progressSteps = [];

    [Inject] private ILocalization _localization = null!;

    [Authored] private Text? _progressText = null;
    [Authored] private float _multiplierOfProgress = 100;

    /// <summary>Only multiples of it are counted to.</summary>
    [Authored] private int _multiplyOfProgress = 10;
    [Authored] private float _timeToSetProgress = 0.2f;
    [Authored] private float _delayBetweenUpdateProgress = 0.03f;
    [Authored] private LocalizationKeyProperty _localizationKeyProperty = new();

    private ReadOnlyReactiveProperty<string>? _format;
    private int _countUpdateProgressForTimeToSet;
    private int _currentProgressValue;

    public float MultiplierOfProgress
    {
        get => _multiplierOfProgress;
        set => _multiplierOfProgress = value;
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (_localizationKeyProperty.LocalizationKey is not { Length: > 0 } key)
            return;
        _format = _localization.GetLocalizedReactiveProperty(key);
        _countUpdateProgressForTimeToSet = (int)MathF.Floor(_timeToSetProgress / _delayBetweenUpdateProgress);
        SceneObject.RequireComponent<IProgressBar>().CurrentProgress.Subscribe(SetProgress).AddTo(this);
        GameTimer.Every(_delayBetweenUpdateProgress, ShowNextStep, owner: this);
    }

    private void ShowNextStep()
    {
        if (!_progressSteps.TryDequeue(out var step))
            return;
        _progressText!.Value = string.Format(CultureInfo.CurrentCulture, _format!.CurrentValue, step);
        _currentProgressValue = step;
    }

    private void SetProgress(float progress)
    {
        if (_progressText is null)
            return;
        var value = _multiplyOfProgress * (int)MathF.Round(_multiplierOfProgress * progress / _multiplyOfProgress);
        if (value <= 0)
            return;
        _progressSteps.Clear();
        AddSteps(value);
    }

    private void AddSteps(int value)
    {
        var count = _countUpdateProgressForTimeToSet == 0 ? 1 : _countUpdateProgressForTimeToSet;
        var difference = value - _currentProgressValue;
        var step = difference / count;
        // What the steps leave over comes first, so that the last one arrives.
        var next = _currentProgressValue + (step == 0 ? difference : step + difference % count);
        for (var i = 0; i < count; i++)
        {
            _progressSteps.Enqueue(next);
            next += step;
        }
    }
}
