namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A picture that rises first and then flies to its target.</summary>
public sealed class ResourceImageStrikeEffect : NodeEffect
{
    [Authored] private Vector3 _startPositionOffset = default;
    [Authored] private Vector3 _imageScale = default;
    [Authored] private float _showScoreHeight = 0;

    /// <summary>The time at which the rise ends, on a clock that begins at 1.</summary>
    [Authored] private float _showScoreDuration = 0;

    private Vector3 _showScoreTopPosition;
    private float _strikeDuration;
    private float _strikeTransformSpeed;
    private float _showScoreTransformSpeed;

    public override Vector3 GetNewPosition(Vector3 currentPosition, Vector3 targetPosition)
    {
        _time += TimeAssistant.DeltaTime;
        if (_time < _showScoreDuration)
            return currentPosition.MoveTowards(_showScoreTopPosition, _showScoreTransformSpeed * TimeAssistant.DeltaTime);
        // Without a speed there is no flight to see, but it has to end.
        if (_strikeTransformSpeed <= 0)
            return targetPosition;
        var rest = 1 - Math.Min((_time - _showScoreDuration) / _strikeDuration, 1);
        return currentPosition.MoveTowards(targetPosition + Offset * rest, _strikeTransformSpeed * TimeAssistant.DeltaTime);
    }

    public override void Initialize()
    {
        base.Initialize();
        _strikeDuration = Speed > 0 ? 1 / Speed : 0;
        _strikeTransformSpeed = 0;
    }

    public override void SetTarget(Vector3 target)
    {
        base.SetTarget(target);
        startPosition += _startPositionOffset;
        Transform.Position = startPosition;
        Transform.LocalScale = _imageScale;
        _showScoreTopPosition = startPosition + new Vector3(0, _showScoreHeight, 0);
        if (_showScoreDuration > 0)
            _showScoreTransformSpeed = _showScoreHeight / _showScoreDuration;
        else
            Log.Error("#SetTarget# _showScoreDuration == 0f");
        if (_strikeDuration > 0)
            _strikeTransformSpeed = Vector3.Distance(_showScoreTopPosition, target) / _strikeDuration;
        else
            Log.Error("#SetTarget# _strikeDuration == 0f");
    }
}
