using System.Runtime.CompilerServices;
using Engine.Animation;
using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Tasks;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>A place at which somebody can do something, such as a seat of a bench.</summary>
public sealed class InteractionData
{
    /// <summary>Where they stand; people come as near as the ways lead, and take the last step from there.</summary>
    public Transform? Target { get; init; }

    /// <summary>What they get onto from there, if it is more than a step. They move with it.</summary>
    public Transform? Seat { get; init; }

    /// <summary>What they find there, such as flowers, if it can come and go.</summary>
    public Transform? Transform { get; init; }

    /// <summary>Whoever comes from there leaves footprints.</summary>
    public bool IsWet { get; init; }

    /// <summary>The yaw that they take.</summary>
    public float Rotation { get; init; } = 180;

    /// <summary>Whoever is there or on the way.</summary>
    public ICharacter? Character { get; set; }

    /// <summary>They have come, not only set out.</summary>
    public bool IsInUse => Character?.SceneObject.GetComponent<CharacterSeat>() is { IsTaken: true };
}

/// <summary>Something in the city that people use by themselves.</summary>
public sealed class InteractionObject : Component
{
    /// <summary>Who is nearer to the left or right of somebody hides them or is hidden, also from twice as far before or behind them.</summary>
    private const float Room = 0.4f;

    private static readonly List<InteractionObject> InUse = [];

    [Authored] private InteractionData[] _data = [];

    [Authored]
    public InteractionObjectId Id { get; private set; }

    /// <summary>What one does there.</summary>
    [Authored]
    public Graph? Use { get; private set; }

    /// <summary>All that stand in the open scene.</summary>
    public static IReadOnlyList<InteractionObject> All => InUse;

    /// <summary>Nobody gets onto a thing that moves, but one may queue for it.</summary>
    public bool HasFreePlace => FindFreePlaces().Any() && (IsQueue || GetComponent<TimelinePlayer>() is not { IsPlaying: true });

    /// <summary>One waits behind the other; the first place is where things happen.</summary>
    [Authored]
    public bool IsQueue { get; private set; }

    /// <summary>All have come for whom there is room.</summary>
    public bool IsFull => Array.TrueForAll(_data, place => place.IsInUse);

    /// <summary>Where one goes to see whether there is a place.</summary>
    public Transform? Entrance => _data.FirstOrDefault()?.Target;

    public InteractionData? PlaceOf(ICharacter character) => Array.Find(_data, place => place.Character == character);

    /// <summary>Keeps one of the free places for somebody; none where there is none, or somebody stands before each.</summary>
    public InteractionData? Enter(ICharacter character)
    {
        var free = FindFreePlaces().Where(place => !IsBlocked(place, character)).ToList();
        if (free.Count == 0)
            return null;
        var taken = free[Randomness.Looks.Next(free.Count)];
        taken.Character = character;
        return taken;
    }

    public void Exit(ICharacter character)
    {
        if (PlaceOf(character) is { } place)
            place.Character = null;
    }

    /// <summary>Somebody else stands there who came for something else.</summary>
    public bool IsBlocked(InteractionData place, ICharacter character) =>
        place.Target.OrNone()?.Position is { } target
        && CheckLineOfSight.FindOthers(character, new Vector2(target.X, target.Y), 2 * Room).Exists(other =>
            other.CharacterMover.IsPathDone && PlaceOf(other) is null && MathF.Abs(other.SceneObject.Transform.Position.X - target.X) < Room);

    /// <summary>Somebody who has already come.</summary>
    public ICharacter? FindGuest() => Array.Find(_data, place => place.IsInUse)?.Character;

    /// <summary>Their place is the first one.</summary>
    public bool IsFirst(ICharacter character) => _data[0].Character == character;

    /// <summary>The place before theirs in the queue, if it is free. It is theirs now.</summary>
    public InteractionData? MoveUp(ICharacter character)
    {
        if (!IsQueue || Array.FindIndex(_data, place => place.Character == character) is not (> 0 and var index) || _data[index - 1].Character is not null)
            return null;
        _data[index].Character = null;
        _data[index - 1].Character = character;
        return _data[index - 1];
    }

    protected override void OnEnable() => InUse.Add(this);

    protected override void OnDisable() => InUse.Remove(this);

    /// <summary>In a queue only the one behind the last who waits.</summary>
    private IEnumerable<InteractionData> FindFreePlaces() =>
        IsQueue ? _data.Reverse().TakeWhile(place => place.Character is null).TakeLast(1) : _data.Where(place => place.Character is null);

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(InUse.Clear);
}
