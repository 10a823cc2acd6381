namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Knows whom somebody meets on the street.</summary>
public sealed class CharacterCompany : Component
{
    private const float Near = 0.75f;

    /// <summary>Whoever is nearer to the left or right is partly hidden, and they would stop for a talk like that.</summary>
    private const float Beside = 0.35f;

    private const float SecondsBetweenLooks = 0.4f;
    private const float SecondsBetweenMeetings = 45;
    private const float Mood = 0.4f;

    /// <summary>For a game that takes two.</summary>
    [Authored] private bool _canPlay = true;

    private CharacterSeat _seat = null!;
    private ICharacter _character = null!;
    private double _nextLook;
    private bool _isInMood;

    public CharacterCompany? Friend { get; private set; }

    /// <summary>They saw their friend before they were seen.</summary>
    public bool IsFirst { get; private set; }

    /// <summary>They are still together, nobody has called the other, both can play, and whoever came first is in the mood.</summary>
    public bool CanPlay => _canPlay && Friend.OrNone() is { _canPlay: true, _character.IsFree: true } friend && friend.Friend == this && (IsFirst ? _isInMood : friend._isInMood);

    private bool HasTime => _character.IsFree && !_seat.IsTaken && !Friend.Exists();

    /// <summary>Whoever notices the other first holds for both.</summary>
    public bool IsMeeting()
    {
        if (Friend.Exists())
            return true;
        if (GameTime.Scaled.Now < _nextLook || !HasTime)
            return false;
        _nextLook = GameTime.Scaled.Now + SecondsBetweenLooks;
        var people = SceneObject.Parent!.Children;
        for (var i = 0; i < people.Count; i++)
            if (people[i] != SceneObject && people[i].IsActive && people[i].GetComponent<CharacterCompany>() is { HasTime: true } other
                && other._nextLook - GameTime.Scaled.Now <= SecondsBetweenLooks && IsNear(other))
            {
                (Friend, IsFirst, _isInMood) = (other, true, Randomness.Looks.NextFloat() < Mood);
                (other.Friend, other.IsFirst) = (this, false);
                return true;
            }
        return false;
    }

    /// <summary>They go on, and want to be by themselves for a while.</summary>
    public void TakeLeave()
    {
        Friend = null;
        _nextLook = GameTime.Scaled.Now + SecondsBetweenMeetings * Randomness.Looks.Range(0.6f, 1.4f);
    }

    protected override void OnWake()
    {
        _seat = SceneObject.RequireComponent<CharacterSeat>();
        _character = SceneObject.RequireComponent<ICharacter>();
    }

    private bool IsNear(CharacterCompany other)
    {
        var way = other.Transform.Position - Transform.Position;
        return MathF.Abs(way.X) > Beside && new Vector2(way.X, way.Y * 2).Length() < Near;
    }
}
