using System.Runtime.CompilerServices;
using Engine.Animation;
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

    /// <summary>The yaw that they take.</summary>
    public float Rotation { get; init; } = 180;

    /// <summary>Whoever is there or on the way.</summary>
    public ICharacter? Character { get; set; }
}

/// <summary>Something in the city that people use by themselves. What they do there is up to their graphs.</summary>
public sealed class InteractionObject : Component
{
    private static readonly List<InteractionObject> InUse = [];

    [Authored] private InteractionData[] _data = [];

    [Authored]
    public InteractionObjectId Id { get; private set; }

    /// <summary>All that stand in the open scene.</summary>
    public static IReadOnlyList<InteractionObject> All => InUse;

    /// <summary>Nobody gets onto a thing that moves.</summary>
    public bool HasFreePlace => Array.Exists(_data, place => place.Character is null) && GetComponent<TimelinePlayer>() is not { IsPlaying: true };

    public InteractionData? PlaceOf(ICharacter character) => Array.Find(_data, place => place.Character == character);

    /// <summary>Keeps one of the free places for somebody; none where there is none.</summary>
    public InteractionData? Enter(ICharacter character)
    {
        var free = _data.Where(place => place.Character is null).ToList();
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

    protected override void OnEnable() => InUse.Add(this);

    protected override void OnDisable() => InUse.Remove(this);

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(InUse.Clear);
}
