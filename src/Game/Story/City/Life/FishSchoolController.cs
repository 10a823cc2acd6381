namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Lets some fish follow a leader, each at its place in a loose crowd. Whoever taps the leader scatters them for a moment.</summary>
public sealed class FishSchoolController : Component
{
    private const float SecondsOfFright = 0.9f;
    private const float Scatter = 3.5f;

    [Authored] private Transform _followTarget = null!;
    [Authored] private Transform[] _school = [];
    [Authored] private Vector2 _spreadExtents = new(0.6f, 0.25f);
    [Authored] private float _positionSmoothTime = 0.6f;
    [Authored] private float _wobbleAmplitude = 0.08f;
    [Authored] private float _wobbleFrequency = 0.8f;

    private FishMemberState[] _members = [];
    private TapSensor? _sensor;
    private float _fright;

    protected override void OnWake()
    {
        _sensor = _followTarget.GetComponent<TapSensor>();
        _members = new FishMemberState[_school.Length];
        for (var i = 0; i < _members.Length; i++)
            _members[i] = new FishMemberState(
                new Vector2(Spread(_spreadExtents.X), Spread(_spreadExtents.Y)), Randomness.Looks.Range(0, MathF.Tau), Randomness.Looks.Range(0.7f, 1.3f));
    }

    protected override void OnLateUpdate()
    {
        var seconds = GameTime.Delta;
        _fright = _sensor is { IsTapped: true } ? 1 : _fright * MathF.Exp(-seconds / SecondsOfFright);
        var share = _positionSmoothTime <= 0 ? 1 : 1 - MathF.Exp(-seconds * (1 + Scatter * _fright) / _positionSmoothTime);
        for (var i = 0; i < _school.Length; i++)
        {
            var (offset, phase, pace) = _members[i];
            var wave = phase + _wobbleFrequency * pace * (float)GameTime.Scaled.Now;
            var target = _followTarget.Position + new Vector3(offset * (1 + Scatter * _fright) + _wobbleAmplitude * new Vector2(MathF.Sin(wave), MathF.Sin(wave * 1.13f)), 0);
            var fish = _school[i];
            var way = (target - fish.Position) * share;
            fish.Position += way with { Z = 0 };
            // It turns round only for a way that is worth it.
            if (MathF.Abs(way.X) > 0.05f * seconds)
                fish.LocalScale = fish.LocalScale with { X = MathF.CopySign(fish.LocalScale.X, way.X) };
        }
    }

    private static float Spread(float extent) => Randomness.Looks.Range(-extent, extent);

    private readonly record struct FishMemberState(Vector2 FormationOffset, float WobblePhase, float WobbleSpeed);
}
