/*
 * Polls a list of download parts and turns their progress into a bar, sizes and a remaining time.
 * SetData hands over the list; until then OnUpdate does nothing. OnUpdate walks the parts in list
 * order through _index, and in overall mode it shows bytes if every size is known, else a count of
 * parts. Once the index passes the last part, updates stop and HideWhenComplete resolves the
 * promise and hides the view.
 */
using Engine.Animation;
using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.Framework.SystemMessages.Impl;

/// <summary>Shows how far a download is, and closes its window when all parts are there.</summary>
public sealed class DownloadingWindow : Component, IDataConsumer
{
    private const float Megabytes = 0.000001f;
    private const float LongestEstimate = 3600;

    [Inject] private ILocalization _localization = null!;

    [Authored] private IProgressBar _progressBar = null!;

    /// <summary>What the bar says meanwhile, and when all is there.</summary>
    [Authored, LocalizationKey] private string _descriptionKey = "";
    [Authored, LocalizationKey] private string _completeDescriptionKey = "";
    [Authored] private Text? _sizeLabel = null;

    /// <summary>Has places for the megabytes that are there, and for all.</summary>
    [Authored, LocalizationKey] private string _sizeKey = "";
    [Authored] private Text? _timeLabel = null;
    [Authored] private string _completeAnimationTrigger = "";
    [Authored] private double _completeDelay = 0;

    /// <summary>The bar fills once for all parts, not for each.</summary>
    [Authored] private bool _overallProgressBar = false;
    [Authored] private Text? _devInfo = null;

    private IReadOnlyList<IDownloadingPartData>? _data;
    private int _index;
    private IViewResolvePromise? _viewResolvePromise;

    /// <summary>Bytes that were there before the window was.</summary>
    private double _downloadSize;
    private float _time;
    private float _estimate = 10;

    public void SetData(IDataProvider? dataProvider)
    {
        if (_sizeLabel is not null)
            _sizeLabel.Value = "";
        if (_devInfo is not null)
            _devInfo.IsRaycastTarget = false;
        _data = dataProvider?.GetData<IReadOnlyList<IDownloadingPartData>>()
            ?? throw new ArgumentException("a download has no parts to show", nameof(dataProvider));
        _viewResolvePromise = dataProvider.GetData<IViewResolvePromise>();
        _downloadSize += GetDownloadedSize(_data);
        _progressBar.SetDescription(_descriptionKey);
    }

    protected override void OnUpdate()
    {
        if (_data is null)
            return;
        // An empty list counts as complete at once. Disabling the component first keeps the next
        // frame from starting the ending again.
        if (_index >= _data.Count)
        {
            Enabled = false;
            HideWhenComplete().Forget();
            return;
        }
        var progress = _data[_index].Progress;
        if (!_overallProgressBar)
            _progressBar.TargetProgress = progress;
        else if (!TryShowSizes(_data))
            ShowPartsCount(_data, progress);
        // Moves on by one part a frame, so parts that finished together are passed in successive
        // frames.
        if (progress >= 1)
            _index++;
    }

    private static double GetDownloadedSize(IReadOnlyList<IDownloadingPartData> parts)
    {
        var size = 0d;
        for (var i = 0; i < parts.Count; i++)
            size += (double)parts[i].Progress * parts[i].Size;
        return size;
    }

    private void ShowPartsCount(IReadOnlyList<IDownloadingPartData> parts, float progress)
    {
        if (_timeLabel is not null)
            _timeLabel.Value = $"{_index + 1}/{parts.Count}";
        _sizeLabel?.SceneObject.SetActive(false);
        // Each part weighs the same whatever its size. With 4 parts, the second one half done
        // gives (0.5 + 1) / 4 = 0.375, and the label says 2/4.
        _progressBar.TargetProgress = (progress + _index) / parts.Count;
    }

    private bool TryShowSizes(IReadOnlyList<IDownloadingPartData> parts)
    {
        var total = 0L;
        for (var i = 0; i < parts.Count; i++)
        {
            // One unknown size makes the total meaningless, so the caller falls back to counting
            // parts. As OnUpdate has ruled out an empty list, the total is at least 1 after the
            // loop.
            if (parts[i].Size < 1)
                return false;
            total += parts[i].Size;
        }
        var downloaded = GetDownloadedSize(parts);
        _progressBar.TargetProgress = (float)(downloaded / total);
        if (_sizeLabel is not null)
            _sizeLabel.Value = _localization.Format(_sizeKey, downloaded * Megabytes, total * Megabytes);
        Estimate(downloaded, total);
        if (_timeLabel is not null)
            _timeLabel.Value = GetTimeText();
        return true;
    }

    private void Estimate(double downloaded, long total)
    {
        _time += GameTime.Unscaled.Delta;
        // Leaves out the bytes that were there at the start, which would inflate the speed. With
        // 30 MB at first and 50 of 100 MB after 10 seconds, the speed is 2 MB a second and 25
        // seconds remain.
        var speed = (downloaded - _downloadSize) / _time;
        var estimate = speed > 0 ? (float)((total - downloaded) / speed) : 0;
        // Averages with the last value so the text doesn't jump: from 10, an estimate of 25 gives
        // 17.5, and another gives 21.25.
        _estimate = (_estimate + estimate) * 0.5f;
    }

    private string GetTimeText()
    {
        // The cap is written back, so one huge value can't linger in the average; after it, an
        // estimate of 25 already gives 1812.5.
        if (_estimate >= LongestEstimate)
        {
            _estimate = LongestEstimate;
            // The first moments say little about the speed.
            return _time > 2 ? $"> {_localization.Format(TimeLeftText.HoursKey, 1)}" : _localization.FormatTimeLeft(TimeSpan.FromSeconds(30), canShowSeconds: true);
        }
        return _localization.FormatTimeLeft(TimeSpan.FromSeconds(_estimate), canShowSeconds: true);
    }

    private async ValueTask HideWhenComplete()
    {
        _progressBar.SetDescription(_completeDescriptionKey);
        GetComponent<Animator>()?.SetTrigger(_completeAnimationTrigger);
        await Wait.Seconds((float)_completeDelay);
        // Whoever waits on the promise is released even if the window was destroyed during the
        // delay; only hiding needs the window to exist still.
        _viewResolvePromise?.TrySetResult();
        if (!IsDestroyed)
            GetComponent<IView>()?.Hide();
    }
}
