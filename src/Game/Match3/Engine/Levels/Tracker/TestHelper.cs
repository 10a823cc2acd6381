using System.Globalization;
using System.Runtime.CompilerServices;
using Orvat.Framework.Tracker;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Tracker;

/// <summary>Turns a played level into the files of a test, and tells in words how a replayed one differs from them.</summary>
public static partial class TestHelper
{
    /// <summary>The test being recorded. The scene in which the recording began is gone by the time it ends.</summary>
    public static string? TrackName { get; set; }

    public static TrackType TrackType { get; set; }

    /// <summary>Those of the scene that is played now.</summary>
    internal static Container Services => SceneContext.Latest!.Container;

    private static ITrackerResourcesProvider Resources => Services.Resolve<ITrackerResourcesProvider>();

    public static string GetNewTestName(string? customName) =>
        string.Create(CultureInfo.InvariantCulture, $"{customName}_{Device.Now:yyyy_MM_dd_HH_mm_ss}");

    public static void SaveCurrentLevelToTest(LevelDesign levelDesign, string savePath) => SaveData(LevelFile.Write(levelDesign), savePath);

    /// <summary>As above, with generators that bring just what they brought in the level being played.</summary>
    public static void SaveGeneratorPatternsToCurrentLevel(LevelDesign levelDesign, string savePath, string defaultGeneratorName)
    {
        AddGeneratorsOnLevel(levelDesign);
        SetTestGeneratorsParameters(levelDesign, defaultGeneratorName);
        SaveCurrentLevelToTest(levelDesign, savePath);
    }

    public static void SaveFinalStateToTest(LevelDesign levelDesign, Slots slots, string savePath, string defaultGeneratorName)
    {
        var state = GetFieldState(levelDesign, slots);
        SetTestGeneratorsParameters(state, defaultGeneratorName);
        SaveCurrentLevelToTest(state, savePath);
    }

    public static void SaveFinalGoalsStateToTest(ILevelSession levelSession, string savePath) =>
        SaveData(RecordJson.Write(levelSession.GetGoalsDictionary()), savePath);

    public static void SaveStartedLevelSettingsToTest(StartedLevelSettings startedLevelSettings, string savePath) =>
        SaveData(RecordJson.Write(startedLevelSettings), savePath);

    public static string? GetLevelFromTest(string testName) => Resources.GetTrackLevelData(testName)?.Text;

    public static StartedLevelSettings? GetStartedLevelSettings(string testName) =>
        Resources.GetTrackStartedLevelSettingsData(testName) is { } data
            ? RecordJson.Read<StartedLevelSettings>(data.Text)
            : null;

    public static List<string>? CompareCurrentFieldStateWithTest(LevelDesign levelDesign, Slots slots, string testName)
    {
        if (Resources.GetTrackFieldData(testName) is not { } data
            || !LevelFile.TryRead(data.Text, testName, out var expected))
            return null;
        return LevelDesignsComparer.GetDifferences(GetFieldState(levelDesign, slots), expected, "Current", "Expected");
    }

    public static List<string>? CompareCurrentGoalsStateWithTest(ILevelSession levelSession, string testName)
    {
        if (Resources.GetTrackGoalsData(testName) is not { } data)
            return null;
        var expected = RecordJson.Read<Dictionary<string, int>>(data.Text);
        var differences = new List<string>();
        foreach (var (name, left) in levelSession.GetGoalsDictionary())
        {
            if (!expected.TryGetValue(name, out var expectedLeft))
                differences.Add($"Original level does not contain goal with name {name}!");
            else if (left != expectedLeft)
                differences.Add($"Current {name} value is {left}, but should be {expectedLeft}!");
        }
        return differences;
    }

    public static void SaveData(string data, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        SafeFile.WriteAllText(path, data);
    }

    /// <summary>The design, with its slots as they are now. Mere passages for chips belong to no design.</summary>
    public static LevelDesign GetFieldState(LevelDesign levelDesign, Slots slots)
    {
        var state = levelDesign.Clone();
        state.slots = slots.All.FindAll(slot => !slot.IsImaginary).ConvertAll(slot => new SlotSettings(slot.position)
        {
            content = slot.GetContent().ConvertAll(content => content.GetSlotContentData(slot)),
        });
        return state;
    }

    private static void AddGeneratorsOnLevel(LevelDesign level)
    {
        if (SlotGenerator.All.Count == 0)
        {
            level.GeneratorPatterns.Clear();
            return;
        }
        // The colours of the first chips are drawn by the weights of the first pattern, so it keeps them.
        var weights = (level.GetGeneratorPatternAtIndex(0) ?? SlotGenerator.All[0].CachedPatterns)?.MainPattern.PatternItemsParameters ?? [];
        if (level.GeneratorPatternsLength == 0)
            level.AddGeneratorPattern(new GeneratorPatternsList());
        level.GeneratorPatterns[0].Patterns = SlotGenerator.All.ConvertAll(generator => new GeneratorPatternData
        {
            PatternId = GetCellNumber(generator.ParentSlot!.position),
            IsQueueExist = true,
            QueueItemsParameters = generator.RecordOfCreatedItems.ConvertAll(item => new GenerationSpawnParameters(item)),
        });
        level.GeneratorPatterns[0].MainPattern.PatternItemsParameters = weights;
    }

    /// <summary>Has every generator name the pattern of its own cell.</summary>
    private static void SetTestGeneratorsParameters(LevelDesign level, string defaultGeneratorName)
    {
        foreach (var slot in level.slots)
            foreach (var content in slot.content)
                if (content.name == defaultGeneratorName)
                    content[LevelItemAttributes.INDEX].Int = GetCellNumber(slot.position);
    }

    private static int GetCellNumber(Int2 position) => position.x * 100 + position.y;

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => TrackName = null);
}
