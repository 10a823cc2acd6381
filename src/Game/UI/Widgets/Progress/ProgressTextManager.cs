using System.Globalization;
using Engine.Reactive;
using Engine.UI;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Writes the value of the bar beside it in a fixed form.</summary>
public sealed class ProgressTextManager : Component, IProgressTextManager
{
    [Authored] private float _multiplierOfProgress = 100;
    [Authored] private int _roundDecimals = 0;
    [Authored] private string _progressTextString = "{0}%";
    [Authored] private Text? _loadingText = null;

    private IProgressBar? _progressBar;

    public float MultiplierOfProgress
    {
        get => _multiplierOfProgress;
        set
        {
            _multiplierOfProgress = value;
            if (_progressBar is not null)
                SetProgress(_progressBar.CurrentProgress.CurrentValue);
        }
    }

    protected override void OnWake()
    {
        _progressBar = SceneObject.RequireComponent<IProgressBar>();
        _progressBar.CurrentProgress.Subscribe(SetProgress).AddTo(this);
    }

    private void SetProgress(float progress)
    {
        if (_loadingText is not null)
            _loadingText.Value = string.Format(
                CultureInfo.CurrentCulture, _progressTextString, Math.Round((double)(_multiplierOfProgress * progress), _roundDecimals));
    }
}
