using Engine.Animation;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Leaves a print on the ground at each step, while somebody has wet feet. A print that has faded is used again.</summary>
public sealed class CharacterFootprints : Component
{
    private const string ContainerName = "Footprints";

    private const int StepsUntilDry = 18;

    /// <summary>The ground is seen at a slant.</summary>
    private const float Foreshortening = 0.6f;

    private readonly Queue<(SpriteRenderer Print, FloatTween Fading)> _prints = [];

    [Authored] private SceneObject _characterFootprint = null!;
    [Authored] private float _stepLength = 0.17f;
    [Authored] private float _width = 0.045f;
    [Authored] private float _hideDuration = 7;

    private SceneObject? _container;
    private Vector3 _lastStep;
    private bool _isLeft;
    private bool _isActive;
    private int _wetSteps;

    public bool IsActiveFootprint
    {
        get => _isActive;
        set
        {
            _isActive = value;
            _wetSteps = 0;
            _lastStep = Transform.Position;
        }
    }

    /// <summary>None for the usual one.</summary>
    public Sprite? FootprintSprite { get; set; }

    /// <summary>From now on each step leaves less than the one before, until their feet are dry.</summary>
    public void LeaveWater()
    {
        IsActiveFootprint = true;
        _wetSteps = StepsUntilDry;
    }

    protected override void OnLateUpdate()
    {
        if (!IsActiveFootprint)
            return;
        var way = Transform.Position - _lastStep;
        var direction = new Vector2(way.X, way.Y / Foreshortening);
        if (direction.Length() < _stepLength)
            return;
        _lastStep = Transform.Position;
        _isLeft = !_isLeft;
        PlaceFootprint(Vector2.Normalize(direction));
        if (_wetSteps > 0 && --_wetSteps == 0)
            IsActiveFootprint = false;
    }

    protected override void OnDestroy() => _container.OrNone()?.Destroy();

    private void PlaceFootprint(Vector2 direction)
    {
        var print = _prints.TryPeek(out var oldest) && oldest.Fading.IsKilled ? _prints.Dequeue().Print : Create();
        if (FootprintSprite is not null)
            print.Sprite = FootprintSprite;
        var aside = new Vector3(-direction.Y, direction.X * Foreshortening, 0) * (_isLeft ? _width : -_width);
        print.Transform.Position = Transform.Position + aside;
        print.Transform.Angle = MathF.Atan2(direction.Y, direction.X) * (180 / MathF.PI) - 90;
        print.Color = Color.White.WithAlpha(_wetSteps > 0 ? _wetSteps / (float)StepsUntilDry : 1);
        var fading = new FloatTween(() => print.Color.A, alpha => print.Color = print.Color.WithAlpha(alpha), 0, _hideDuration) { Target = print, Ease = Ease.InQuad };
        fading.Play();
        _prints.Enqueue((print, fading));
    }

    private SpriteRenderer Create()
    {
        _container ??= new SceneObject(ContainerName, SceneObject.Parent);
        return _characterFootprint.Create(_container).RequireComponent<SpriteRenderer>();
    }
}
