using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Sways its object without an animation. Frequencies and phases are in radians.</summary>
public sealed class LinearAnimatior : Component
{
    [Authored] private bool rotZ = false;
    [Authored] private float rotZampl = 0;
    [Authored] private float rotZfreq = 0;
    [Authored] private float rotZphase = 0;

    /// <summary>In degrees a second.</summary>
    [Authored] private float rotZvelocity = 0;

    [Authored] private bool sizeX = false;
    [Authored] private float sizeXampl = 0;
    [Authored] private float sizeXfreq = 0;
    [Authored] private bool sizeY = false;
    [Authored] private float sizeYampl = 0;
    [Authored] private float sizeYfreq = 0;
    [Authored] private bool posX = false;
    [Authored] private float posXampl = 0;
    [Authored] private float posXfreq = 0;
    [Authored] private float posXphase = 0;
    [Authored] private bool posY = false;
    [Authored] private float posYampl = 0;
    [Authored] private float posYfreq = 0;
    [Authored] private float posYphase = 0;
    [Authored] private bool alpha = false;
    [Authored] private float alphaAmpl = 0;
    [Authored] private float alphaFreq = 0;
    [Authored] private float alphaPhase = 0;

    /// <summary>Each object has a time of its own, which begins with it.</summary>
    [Authored] private bool localTime = false;

    /// <summary>Goes on while the game's time stands.</summary>
    [Authored] private bool realTime = true;

    private SpriteRenderer? _sprite;
    private Graphic? _graphic;
    private Vector3 _scale;
    private Vector3 _position;
    private Vector3 _lastScale;
    private Vector3 _lastPosition;
    private float _angle;
    private float _alpha;
    private double _startTime;
    private double _stoppedAt;
    private bool _hasStarted;

    private Clock Clock => realTime ? GameTime.Unscaled : GameTime.Scaled;

    /// <summary>Sways about the present place from now on.</summary>
    public void Recalculate()
    {
        _scale = _lastScale = Transform.LocalScale;
        _position = _lastPosition = Transform.LocalPosition;
        _angle = Transform.LocalRotation.Z;
        _alpha = _sprite?.Color.A ?? _graphic?.Color.A ?? 1;
    }

    protected override void OnStart()
    {
        if (alpha)
        {
            _sprite = GetComponent<SpriteRenderer>();
            _graphic = GetComponent<Graphic>();
        }
        _startTime = localTime ? Clock.Now : 0;
        Recalculate();
        _hasStarted = true;
    }

    /// <summary>Who was switched off goes on where they stood.</summary>
    protected override void OnEnable()
    {
        if (_hasStarted)
            _startTime += Clock.Now - _stoppedAt;
    }

    protected override void OnDisable() => _stoppedAt = Clock.Now;

    protected override void OnUpdate()
    {
        // What another object's update creates has its first update before its start.
        if (!_hasStarted)
            return;
        var time = (float)(Clock.Now - _startTime);
        if (rotZ)
            Transform.LocalRotation = new Vector3(0, 0, _angle + rotZampl * MathF.Sin(rotZfreq * (rotZphase + time)) + rotZvelocity * time);
        if (sizeX || sizeY)
        {
            FollowScale();
            Transform.LocalScale = new Vector3(
                sizeX ? _scale.X + sizeXampl * MathF.Sin(sizeXfreq * time) : Transform.LocalScale.X,
                sizeY ? _scale.Y + sizeYampl * MathF.Sin(sizeYfreq * time) : Transform.LocalScale.Y,
                Transform.LocalScale.Z);
            _lastScale = Transform.LocalScale;
        }
        if (posX || posY)
        {
            // A place that hangs on its surroundings moves with them, and takes along how far this has swayed.
            _position += Transform.LocalPosition - _lastPosition;
            Transform.LocalPosition = new Vector3(
                posX ? _position.X + posXampl * MathF.Sin(posXfreq * time + posXphase) : Transform.LocalPosition.X,
                posY ? _position.Y + posYampl * MathF.Sin(posYfreq * time + posYphase) : Transform.LocalPosition.Y,
                Transform.LocalPosition.Z);
            _lastPosition = Transform.LocalPosition;
        }
        if (!alpha)
            return;
        var seen = _alpha + alphaAmpl * MathF.Sin(alphaFreq * (alphaPhase + time));
        if (_sprite is not null)
            _sprite.Color = _sprite.Color with { A = seen };
        if (_graphic is not null)
            _graphic.Color = _graphic.Color with { A = seen };
    }

    /// <summary>Who was made larger or smaller meanwhile sways about that size.</summary>
    private void FollowScale()
    {
        var scale = Transform.LocalScale;
        if (scale.X != _lastScale.X)
            _scale.X = scale.X;
        if (scale.Y != _lastScale.Y)
            _scale.Y = scale.Y;
    }
}
