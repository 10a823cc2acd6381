namespace Engine;

/// <summary>Chance in play and chance in looks are drawn apart, so that a prettier idle pose does not change how a level runs.</summary>
public static class Randomness
{
    /// <summary>Decides what happens. A host seeds it once all static state stands.</summary>
    public static RandomSource Game { get; } = new(1);

    /// <summary>Glints, idle poses, particles.</summary>
    public static RandomSource Looks { get; } = new(2);

    public static void Seed(ulong seed)
    {
        Game.State = seed;
        Looks.State = ~seed;
    }
}
