using Orvat.Framework.TimeScale.Impl;

namespace Orvat.Framework.TimeScale;

/// <summary>Goes round a list of debug time scales; an authored event or a key brings it to the next one.</summary>
public sealed class TimeScalerByKeyDown : Component
{
    [Authored] private Key _changeTimeScaleKey = Key.None;
    [Authored] private List<float> _timeScalesPresets = [];

    [Inject] private TimeScaleController _timeScaleController = null!;

    private int _timeScalePresetIndex;

    public void SetTimeScaleFromPresetsQueue()
    {
        if (_timeScalesPresets.Count == 0)
            return;
        var scale = _timeScalesPresets[_timeScalePresetIndex];
        _timeScaleController.SetCurrentDebugTimescale(scale);
        IncreaseTimeScalePresetIndex();
        Log.Info($"#TimeScale# Time scale = {scale}");
    }

    public void IncreaseTimeScalePresetIndex() =>
        _timeScalePresetIndex = _timeScalePresetIndex + 1 < _timeScalesPresets.Count ? _timeScalePresetIndex + 1 : 0;

    protected override void OnUpdate()
    {
        if (_changeTimeScaleKey != Key.None && Input.WentDown(_changeTimeScaleKey))
            SetTimeScaleFromPresetsQueue();
    }
}
