using System.Runtime.CompilerServices;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>A place at which somebody can do something, such as a seat of a bench.</summary>
public sealed class InteractionData
{
    /// <summary>Where they stand or sit; people come as near as the ways lead.</summary>
    public Transform? Transform { get; init; }

    /// <summary>The yaw that they take.</summary>
    public float Rotation { get; init; } = 180;

    public string Animation { get; init; } = "";

    public ICharacter? Character { get; set; }
}

/// <summary>Something in the city that people use by themselves.</summary>
public sealed class InteractionObject : Component
{
    /// <summary>As far as somebody goes for it.</summary>
    private const float Reach = 4.5f;

    private static readonly List<InteractionObject> InUse = [];

    [Authored] private InteractionData[] _data = [];

    /// <summary>Takes one of the free places in reach for somebody; none where there is none.</summary>
    public static InteractionData? Enter(ICharacter character)
    {
        var place = character.SceneObject.Transform.Position;
        var free = InUse.SelectMany(thing => thing._data)
            .Where(data => data is { Character: null, Transform: not null } && Vector3.Distance(data.Transform.Position, place) < Reach).ToList();
        if (free.Count == 0)
            return null;
        var taken = free[Randomness.Looks.Next(free.Count)];
        taken.Character = character;
        return taken;
    }

    protected override void OnEnable() => InUse.Add(this);

    protected override void OnDisable() => InUse.Remove(this);

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(InUse.Clear);
}
