/*
 * Keeps a plain list of attempts, in which a start adds a lost one and a win turns the newest into
 * a won one. ToSnapshot counts them: won, lost, won gives 3 starts and 2 wins.
 */
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.M3Segmentation.Window;

/// <summary>Attempts at levels, oldest first, each true once it is won.</summary>
public static class RollingWindowBuffer
{
    public static void RecordStart(IList<bool> attempts) => attempts.Add(false);

    public static void RecordWin(IList<bool> attempts)
    {
        if (attempts.Count > 0)
            attempts[^1] = true;
        else
            Log.Exception(new InvalidOperationException("#Match3Segmentation# WinLevel without prior StartLevel in rolling window"));
    }

    /// <summary>
    /// A size below 1 is refused, or else an empty list would count as ready.
    /// </summary>
    public static bool IsWindowReady(IList<bool> attempts, int windowSize) => windowSize >= 1 && attempts.Count >= windowSize;

    public static Match3SegmentationData ToSnapshot(IList<bool> attempts, int playerLevel) =>
        new() { Level = playerLevel, StartCount = attempts.Count, WinCount = attempts.Count(isWon => isWon) };

    public static void Clear(IList<bool> attempts) => attempts.Clear();
}
