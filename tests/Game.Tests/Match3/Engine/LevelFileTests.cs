/*
 * Tests reading and writing level files: a full level survives the round trip, omitted values get
 * defaults, a broken level is refused, and minor flaws are removed while the level stays playable.
 * LevelFile.TryRead reports problems through the log, so most tests check the captured lines
 * beside the result. Read also supplies the level design tests with levels, and AssertHolds
 * compares JSON trees for the round trip.
 */
using Newtonsoft.Json.Linq;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3Engine;

public sealed class LevelFileTests : IDisposable
{
    private readonly LogLines _log = new();

    public void Dispose() => _log.Dispose();

    [Fact]
    public void EveryFeatureOfALevelIsReadAndWrittenBackInItsForm()
    {
        var text = ReadText("orchard");
        Assert.True(LevelFile.TryRead(text, "orchard", out var level));
        Assert.Empty(_log.Lines);

        Assert.Equal(new Int2(3, 2), level.fieldSize);
        Assert.True(level.isReshuffleBlocked);
        Assert.Equal(5, level.goals[1]["Count"].Int);
        Assert.True(level.extensions[0][Int2.Right]!["v"].Bool);
        Assert.Equal(new Int2(2, 1), level.GetSlot(Int2.Right)!.GetSlotContent("Teleport")!["target"].Coordinate);
        Assert.Equal(ItemColor.Red, level.hiddenAreas[0].TargetColor);
        Assert.Equal(6, level.ChargingBonusRequiredPoints);
        Assert.Equal(LevelComplexity.SuperHard, level.Complexity);
        Assert.Equal("autumn", level.UsedPreset.Name);
        Assert.Equal(25, level.GetContentWeightModifier("Crate"));

        // Every key of the file comes back with its value, in the same order, but for the references that nobody reads.
        Assert.True(LevelFile.TryRead(text, "orchard", out level));
        // Written from a second, untouched read, because looking up a missing parameter above
        // would have added it to the level.
        var written = LevelFile.Write(level);
        Assert.StartsWith("{\n\t\"useBonus\": true,\n", written);
        AssertHolds(JToken.Parse(text), JToken.Parse(written));
        // Indenting with four spaces must be turned back into exactly the form that Write
        // produces.
        Assert.Equal(written, LevelDesign.OptimizePrettyPrintSerializedJsonLevel(written.Replace("\t", "    ")));
    }

    /// <summary>
    /// A missing coordinate counts as 0, a null slot is skipped and a null list becomes an empty
    /// one, all without a log line.
    /// </summary>
    [Fact]
    public void WhatAFileLeavesOutHasItsDefault()
    {
        Assert.True(LevelFile.TryRead("""{ "slots": [ { "position": { "x": 4 } }, null ], "goals": null }""", "short", out var level));
        Assert.Empty(_log.Lines);
        Assert.Equal(new Int2(5, 5), level.fieldSize);
        Assert.Equal(4, level.ChargingBonusRequiredPoints);
        Assert.True(level.useBonus);
        Assert.Empty(level.goals);
        Assert.Equal(new Int2(4, 0), Assert.Single(level.slots).position);
        Assert.Equal(PresetColorChipData.Default.Preset, level.UsedPreset.Preset);
    }

    /// <summary>
    /// Covers text that is no JSON object, values of the wrong kind and levels of impossible size.
    /// For a wrong value the line must name its path, such as slots[0].position.x. A slot at x 900
    /// does not count as usable, so a level with only that one is refused for having no slots.
    /// </summary>
    [Theory]
    [InlineData("", "Error reading JObject")]
    [InlineData("{ \"slots\": [ {", "Unexpected end")]
    [InlineData("[]", "StartArray")]
    [InlineData("{ \"slots\": 5 }", "slots")]
    [InlineData("{ \"slots\": [ { \"position\": { \"x\": \"left\" } } ] }", "slots[0].position.x")]
    [InlineData("{ \"slots\": [ { \"position\": { \"x\": 99999999999999999999 } } ] }", "")]
    [InlineData("{ \"slots\": [ {} ], \"fieldSize\": { \"x\": 2000000000, \"y\": 9 } }", "field size (2000000000, 9)")]
    [InlineData("{ \"slots\": [ { \"position\": { \"x\": 900, \"y\": 9 } } ] }", "no slots")]
    public void ABrokenLevelIsRefusedWithOneLine(string text, string reason)
    {
        Assert.False(LevelFile.TryRead(text, "level_7", out _));
        var line = Assert.Single(_log.Lines);
        Assert.StartsWith("Level level_7 cannot be played: ", line);
        Assert.Contains(reason, line);
    }

    /// <summary>
    /// Six flaws give six lines: a second slot at (1,1), a slot far outside the field, an oversized
    /// hidden area, an empty generator pattern, a second group 1001 and a preset without colours.
    /// Of duplicates the first is kept, hence the content "first" and the colour green.
    /// </summary>
    [Fact]
    public void FlawsThatPlayCanDoWithoutAreTakenOutWithALineEach()
    {
        Assert.True(LevelFile.TryRead("""
            {
                "slots": [
                    { "position": { "x": 1, "y": 1 }, "content": [ { "name": "first" } ] },
                    { "position": { "x": 1, "y": 1 } },
                    { "position": { "x": -1000000, "y": 0 } }
                ],
                "hiddenAreas": [ { "_size": { "x": 1000000, "y": 1000000 } } ],
                "_generatorPatterns": [ {} ],
                "_randomColorChipPatterns": [ { "GroupId": 1001, "SelectedColors": [ 1 ] }, { "GroupId": 1001 } ],
                "_usedPreset": { "Name": "bare" }
            }
            """, "level_7", out var level));

        Assert.Equal("first", Assert.Single(Assert.Single(level.slots).content).name);
        Assert.Empty(level.hiddenAreas);
        Assert.Empty(level.GeneratorPatterns);
        Assert.Equal([ItemColor.Green], Assert.Single(level.RandomColorChipPatterns).SelectedColors);
        Assert.Equal("default", level.UsedPreset.Name);
        Assert.Equal(6, _log.Lines.Count);
        // This prefix lacks "cannot be played", which is kept for levels that are refused.
        Assert.All(_log.Lines, line => Assert.StartsWith("Level level_7: ", line));
    }

    /// <summary>
    /// Parses the file anew at each call, so callers may change the level they get. A file that
    /// cannot be read fails the calling test here.
    /// </summary>
    internal static LevelDesign Read(string name)
    {
        Assert.True(LevelFile.TryRead(ReadText(name), name, out var level));
        return level;
    }

    /// <summary>
    /// Looks beside the test assembly, so level files have to be copied to the output directory.
    /// </summary>
    private static string ReadText(string name) =>
        File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Match3", "Engine", "Levels", $"{name}.json"));

    /// <summary>
    /// Walks both trees together: objects key by key, lists by position, and anything else by
    /// value. The expected tree leads, so extra keys in the actual one are allowed.
    /// </summary>
    private static void AssertHolds(JToken expected, JToken actual)
    {
        switch (expected)
        {
            case JObject record:
                // The "prefab" references are left out at every depth, because they are not
                // written back.
                var keys = record.Properties().Select(property => property.Name).Where(name => name != "prefab").ToList();
                // Keys that were added are filtered out first, so that the order of the remaining
                // ones can be compared.
                Assert.Equal(keys, ((JObject)actual).Properties().Select(property => property.Name).Where(keys.Contains));
                keys.ForEach(key => AssertHolds(record[key]!, actual[key]!));
                break;
            case JArray list:
                // Zip stops at the shorter list, so a lost item would go unnoticed without this
                // check.
                Assert.Equal(list.Count, ((JArray)actual).Count);
                foreach (var (item, other) in list.Zip(actual))
                    AssertHolds(item, other);
                break;
            default:
                Assert.True(JToken.DeepEquals(expected, actual), $"{expected.Path}: {expected} became {actual}");
                break;
        }
    }
}
