using Engine.UI;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Plays animations for as long as moves are low, and leaves no trace of them afterwards.</summary>
public sealed class UskoMoveAlarmLight : Component
{
    [Authored] private TargetTween[] _targetTweens = [];

    private readonly Dictionary<Graphic, Color> _startedGraphics = [];
    private readonly List<ITweenSequence> _playedTweenSequences = [];
    private bool _isPlayed;

    public void SetActive(bool isActive)
    {
        if (_isPlayed == isActive)
            return;
        _isPlayed = isActive;
        if (isActive)
            Play();
        else
            Stop();
    }

    public void Play()
    {
        Stop();
        foreach (var (target, tween) in _targetTweens)
        {
            if (target is null || tween is null)
                continue;
            if (target.SceneObject.GetComponent<Graphic>() is { } graphic)
                _startedGraphics.TryAdd(graphic, graphic.Color);
            _playedTweenSequences.Add(tween.CreateTweenSequence(target).SetLoops(-1).Play(0));
        }
    }

    public void Stop()
    {
        _playedTweenSequences.ForEach(tween => tween.Stop());
        _playedTweenSequences.Clear();
        foreach (var (graphic, color) in _startedGraphics)
            if (graphic.Exists())
                graphic.Color = color;
        _startedGraphics.Clear();
    }

    protected override void OnDestroy() => Stop();

    public record struct TargetTween(Transform? Target, ITweenSequenceData? Tween);
}
