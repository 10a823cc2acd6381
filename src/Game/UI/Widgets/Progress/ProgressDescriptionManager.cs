using System.Globalization;
using Engine.Reactive;
using Engine.UI;
using Orvat.Framework.Localization;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Writes the value of the bar beside it into the text that the bar's owner chose.</summary>
public sealed class ProgressDescriptionManager : FrameworkBehaviour<ILocalization>, IProgressTextManager
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private float _multiplierOfProgress = 100;
    [Authored] private int _roundDecimals = 0;
    [Authored] private Text? _loadingText = null;

    private ProgressBar? _progressBar;
    private ReadOnlyReactiveProperty<string>? _format;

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
        base.OnWake();
        _progressBar = SceneObject.RequireComponent<ProgressBar>();
        _progressBar.OnSetDescription += SetDescription;
        _progressBar.CurrentProgress.Subscribe(SetProgress).AddTo(this);
    }

    protected override void OnDestroy()
    {
        if (_progressBar is not null)
            _progressBar.OnSetDescription -= SetDescription;
    }

    private void SetDescription(string localizationKey)
    {
        _format = _localization.GetLocalizedReactiveProperty(localizationKey);
        SetProgress(_progressBar!.CurrentProgress.CurrentValue);
    }

    private void SetProgress(float progress)
    {
        if (_loadingText is not null)
            _loadingText.Value = string.Format(
                CultureInfo.CurrentCulture, _format?.CurrentValue ?? "", Math.Round((double)(_multiplierOfProgress * progress), _roundDecimals));
    }
}
