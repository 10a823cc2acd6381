using Engine.Animation;
using Orvat.Framework.InputModule.Impl;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Brings those who talk nearer, into the part of the screen that their messages leave free, and the camera back afterwards.</summary>
public sealed class TalkShot
{
    private const float SecondsToMove = 0.7f;
    private const float SecondsToReturn = 0.45f;

    /// <summary>How much of the world the free room shows at least, from below to above.</summary>
    private const float LeastHeight = 2.9f;

    /// <summary>Half the height of the view where they stand far apart.</summary>
    private const float Farthest = 4;

    /// <summary>People and the air around them, counted from their feet.</summary>
    private static readonly Rect Figure = new(-0.4f, -0.25f, 0.8f, 1.75f);

    private readonly Camera _camera;
    private readonly DraggableCamera? _draggable;
    private readonly View _before;
    private readonly View _near;
    private Tween _way;
    private bool _isReturning;

    private TalkShot(Camera camera, View near)
    {
        _camera = camera;
        _draggable = camera.GetComponent<DraggableCamera>();
        _before = new View(camera.Transform.Position, camera.HalfHeight);
        _near = near;
        _way = Glide(_near, SecondsToMove);
    }

    /// <summary>The camera is back, or somebody else has taken it.</summary>
    public bool IsOver => _isReturning && _way.IsKilled;

    /// <summary>None where the scene shows something else while they talk, and all of them are far away.</summary>
    /// <param name="room">The free part of the screen, in shares of it.</param>
    /// <param name="people">Where their feet are.</param>
    /// <param name="thing">What they talk about, if that must be seen as well.</param>
    public static TalkShot? Take(Camera camera, Rect room, IReadOnlyCollection<Vector3> people, Rect? thing)
    {
        if (people.Count == 0 || (thing is null && !people.Any(place => IsNear(camera.WorldToViewport(place)))))
            return null;
        var group = Rect.FromMinMax(
            new Vector2(people.Min(place => place.X), people.Min(place => place.Y)) + Figure.Min,
            new Vector2(people.Max(place => place.X), people.Max(place => place.Y)) + Figure.Max);
        if (thing is { } part)
        {
            group = Rect.FromMinMax(Vector2.Min(group.Min, part.Min), Vector2.Max(group.Max, part.Max));
            // It may reach up to where nobody's head should be.
            room = Rect.FromMinMax(room.Min, room.Max with { Y = 0.97f });
        }
        var halfHeight = Math.Max(Math.Max(LeastHeight, group.Height) / room.Height, group.Width / (room.Width * camera.Aspect)) / 2;
        halfHeight = Math.Min(halfHeight, Math.Max(Farthest, camera.HalfHeight));
        // They stand at the foot of the room: what they talk about is mostly behind them.
        var foot = (new Vector2(room.Center.X, room.Min.Y) - new Vector2(0.5f)) * 2 * halfHeight * new Vector2(camera.Aspect, 1);
        return new TalkShot(camera, new View(new Vector3(new Vector2(group.Center.X, group.Min.Y) - foot, camera.Transform.Position.Z), halfHeight));
    }

    public void Return()
    {
        if (_isReturning)
            return;
        _isReturning = true;
        // What the scene has shown since then stays.
        var isUntouched = _way.IsKilled && _camera.Exists() && Vector3.Distance(_camera.Transform.Position, _near.Position) < 0.01f;
        if (!_way.IsKilled || isUntouched)
        {
            _way.Kill();
            _way = Glide(_before, SecondsToReturn);
        }
    }

    /// <summary>In the picture or close to it: a low window may show only what they stand beside.</summary>
    private static bool IsNear(Vector2 share) => share is { X: > -0.5f and < 1.5f, Y: > -0.5f and < 1.5f };

    private Tween Glide(View to, float seconds)
    {
        var from = new View(_camera.Transform.Position, _camera.HalfHeight);
        var share = 0f;
        return new FloatTween(() => share, value => Show(from, to, share = value), 1, seconds) { Target = _camera, Ease = Ease.InOutSine }.Play();
    }

    private void Show(View from, View to, float share)
    {
        _camera.Transform.Position = Vector3.Lerp(from.Position, to.Position, share);
        var halfHeight = float.Lerp(from.HalfHeight, to.HalfHeight, share);
        if (_draggable is not null)
            _draggable.CameraSizeWithoutCorrection = halfHeight;
        else
            _camera.HalfHeight = halfHeight;
    }

    private readonly record struct View(Vector3 Position, float HalfHeight);
}
