namespace Engine;

/// <summary>Where chance stands, in play (the first two numbers) and in looks (the others), as stored runs have it.</summary>
public readonly record struct RandomState(int s0, int s1, int s2, int s3)
{
    internal RandomState(ulong game, ulong looks) : this((int)game, (int)(game >> 32), (int)looks, (int)(looks >> 32))
    {
    }

    internal ulong Game => Join(s0, s1);

    internal ulong Looks => Join(s2, s3);

    private static ulong Join(int low, int high) => (uint)low | (ulong)(uint)high << 32;
}
