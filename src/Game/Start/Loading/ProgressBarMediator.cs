using System.Globalization;
using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Loader;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Shows how far the start is.</summary>
public sealed class ProgressBarMediator : Component
{
    private const string APPLICATION_VERSION_PATTERN = "v {0}";

    [Authored] private Text? _applicationVersionText = null;
    [Authored] private Text _progressbarLabel = null!;
    [Authored] private Slider? _slider = null;
    [Authored] private ILoader _loader = null!;
    [Authored] private IProgressBar? _progressbar = null;

    private string _label = "";
    private int _percentage = -1;

    protected override void OnWake()
    {
        if (_applicationVersionText is not null)
            _applicationVersionText.Value = string.Format(CultureInfo.InvariantCulture, APPLICATION_VERSION_PATTERN, Device.ApplicationVersion);
        SetProgressBarValue(0);
    }

    protected override void OnUpdate() => SetProgressBarValue(_loader.Progress);

    /// <summary>The bar follows the loader a little later, and the text tells what the bar shows. Nothing is done before all of it is.</summary>
    protected override void OnLateUpdate()
    {
        var percentage = (int)((_progressbar?.CurrentProgress.CurrentValue ?? _loader.Progress) * 100);
        if (_label == _loader.Label && _percentage == percentage)
            return;
        (_label, _percentage) = (_loader.Label, percentage);
        _progressbarLabel.Value = string.Format(CultureInfo.InvariantCulture, _label, percentage);
    }

    private void SetProgressBarValue(float progress)
    {
        progress = Math.Clamp(progress, 0, 1);
        if (_progressbar is not null)
            _progressbar.TargetProgress = progress;
        if (_slider is not null)
            _slider.Value = progress;
    }
}
