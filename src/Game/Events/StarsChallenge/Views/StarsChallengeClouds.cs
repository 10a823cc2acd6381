namespace Orvat.HollinOfUsko.StarsChallege;

/// <summary>Clouds that drift over the sky, and rush by while it changes. Who leaves at the left comes again from the right; the larger they are, the nearer.</summary>
public sealed class StarsChallengeClouds : Component
{
    [Authored] private List<RectTransform> _clouds = [];

    /// <summary>In reference pixels a second.</summary>
    [Authored] private float _cloudSpeed = 9;
    [Authored] private float _cloudSpeedAddOffset = 1100;
    [Authored] private float _cloudSpeedUpDuration = 0.25f;
    [Authored] private float _cloudSpeedIdleDuration = 0.15f;

    private double _rushEnd;
    private float _rush;

    public void Rush() => _rushEnd = GameTime.Scaled.Now + _cloudSpeedUpDuration + _cloudSpeedIdleDuration;

    protected override void OnUpdate()
    {
        var seconds = GameTime.Scaled.Delta;
        var change = seconds / _cloudSpeedUpDuration;
        _rush = Math.Clamp(_rush + (GameTime.Scaled.Now < _rushEnd ? change : -change), 0, 1);
        var way = (_cloudSpeed + _cloudSpeedAddOffset * _rush) * seconds;
        foreach (var cloud in _clouds)
        {
            var turn = (((RectTransform)Transform).Rect.Width + cloud.Rect.Width * cloud.LocalScale.X) / 2;
            var x = cloud.AnchoredPosition.X - way * cloud.LocalScale.X;
            cloud.AnchoredPosition = cloud.AnchoredPosition with { X = x < -turn ? x + 2 * turn : x };
        }
    }
}
