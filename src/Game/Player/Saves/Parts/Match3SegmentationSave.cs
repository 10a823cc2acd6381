using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.M3Segmentation.Migration;
using Orvat.HollinOfUsko.M3Segmentation.Save;
using Orvat.HollinOfUsko.M3Segmentation.Window;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class Match3SegmentationSave : IMatch3SegmentationSave, ISavesPart
{
    private const int NoLevelNumber = -1;

    IList<bool> IMatch3SegmentationSave.RollingAttemptWins => RollingAttemptWins;

    public IDictionary<int, Match3SegmentationData> SegmentationData => Data;

    private bool IsRolling => SaveFormat == (int)Match3SegmentationSaveFormat.Rolling;

    /// <summary>The key of a level's bucket: 100 for the levels 1 to 100, 200 for the next hundred.</summary>
    public static int GetNextMultipleOf100(int levelNumber) => (levelNumber + 99) / 100 * 100;

    public void EnsureSaveFormat(string? windowMode) => AbSegmentationMigrator.Migrate(this, windowMode);

    public void AddStartLevel(string levelId, int windowSize)
    {
        if (IsRolling)
        {
            RollingWindowBuffer.RecordStart(RollingAttemptWins);
            return;
        }
        var key = GetNextMultipleOf100(GetLevelNumber(levelId));
        if (!Data.TryGetValue(key, out var bucket))
            Data.Add(key, new Match3SegmentationData { Level = key, StartCount = 1 });
        else if (bucket.WinCount < windowSize)
            bucket.StartCount++;
    }

    public Match3SegmentationData AddWinLevel(string levelId, int windowSize)
    {
        if (IsRolling)
        {
            RollingWindowBuffer.RecordWin(RollingAttemptWins);
            return GetWindowSnapshot(levelId);
        }
        var levelNumber = GetLevelNumber(levelId);
        var key = GetNextMultipleOf100(levelNumber);
        if (!Data.TryGetValue(key, out var bucket))
        {
            Log.Exception(new InvalidOperationException($"#{nameof(Match3SegmentationSave)}# Invalid level number (LevelId : {levelNumber})"));
            bucket = new Match3SegmentationData { Level = key, StartCount = 1, WinCount = 1 };
            Data.Add(key, bucket);
        }
        else if (bucket.WinCount < windowSize)
        {
            bucket.WinCount++;
        }
        return bucket;
    }

    public void ClearRollingWindow()
    {
        if (IsRolling)
            RollingWindowBuffer.Clear(RollingAttemptWins);
    }

    public Match3SegmentationData GetWindowSnapshot(string levelId)
    {
        var levelNumber = GetLevelNumber(levelId);
        if (IsRolling)
            return RollingWindowBuffer.ToSnapshot(RollingAttemptWins, levelNumber);
        var key = GetNextMultipleOf100(levelNumber);
        return Data.GetValueOrDefault(key) ?? new Match3SegmentationData { Level = key };
    }

    public Match3SegmentationData GetOrAddRange(int levelNumber)
    {
        var key = GetNextMultipleOf100(levelNumber);
        if (!Data.TryGetValue(key, out var bucket))
            Data.Add(key, bucket = new Match3SegmentationData { Level = key });
        return bucket;
    }

    private static int GetLevelNumber(string levelId) => LevelDataFromNameProvider.GetLevelNumber(levelId, NoLevelNumber);
}
