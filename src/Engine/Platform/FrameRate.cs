namespace Engine;

internal static class FrameRate
{
    /// <summary>Rather some more frames than asked for than a few less.</summary>
    private const double Leeway = 0.3;

    /// <summary>
    /// About as many frames a second as asked for, or as the monitor shows pictures if nobody asks. Each stays for the same number of pictures: where some
    /// stay for one and others for two, whatever glides stutters.
    /// </summary>
    public static double Choose(int monitorRate, int wanted) =>
        wanted > 0 ? monitorRate / Math.Max(1, Math.Floor((double)monitorRate / wanted + Leeway)) : monitorRate;
}
