using Engine.UI;

namespace Orvat.Framework.Performance.Impl;

/// <summary>Writes the frames of each half second, and how long the longest took.</summary>
public sealed class FpsCounter : Component
{
    private const float Period = 0.5f;

    private Text _text = null!;
    private float _passed;
    private float _longest;
    private int _frames;

    protected override void OnWake() => _text = SceneObject.RequireComponent<Text>();

    protected override void OnUpdate()
    {
        var duration = GameTime.RealDelta;
        (_passed, _longest, _frames) = (_passed + duration, Math.Max(_longest, duration), _frames + 1);
        if (_passed < Period)
            return;
        _text.Value = $"{_frames / _passed:0} fps, {_longest * 1000:0} ms";
        (_passed, _longest, _frames) = (0, 0, 0);
    }
}
