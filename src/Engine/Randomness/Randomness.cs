using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Chance in play and chance in looks are drawn apart, so that a prettier idle pose does not change how a level runs.</summary>
public static class Randomness
{
    private const ulong FirstGameState = 1;
    private const ulong FirstLooksState = 2;

    /// <summary>Decides what happens. A host seeds it once all static state stands.</summary>
    public static RandomSource Game { get; } = new(FirstGameState);

    /// <summary>Glints, idle poses, particles.</summary>
    public static RandomSource Looks { get; } = new(FirstLooksState);

    /// <summary>Set to what it was, all that was drawn since is drawn again.</summary>
    public static RandomState State
    {
        get => new(Game.State, Looks.State);
        set => (Game.State, Looks.State) = (value.Game, value.Looks);
    }

    public static void Seed(ulong seed)
    {
        Game.State = seed;
        Looks.State = ~seed;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => (Game.State, Looks.State) = (FirstGameState, FirstLooksState));
}
