using Newtonsoft.Json.Linq;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3;

/// <summary>Levels with faults: each is told of in one line, and is played as far as that goes.</summary>
public sealed class BrokenLevelTests : LevelTest
{
    [Theory]
    [InlineData("content", "Error: The level has the unknown content 'Nothing', which is left out")]
    [InlineData("extension", "Error: The level has the unknown extension 'Nothing', which is left out")]
    [InlineData("goal", "Error: Failed to load goal content for level goal: Nothing")]
    [InlineData("generators", "Error: The level has no generator, so its slots stay empty once they are cleared")]
    [InlineData("hole", "Error: Nothing falls into (3, 2), (4, 2), (2, 3), (3, 3), (4, 3), (5, 3): a hole or a wall is in the way")]
    [InlineData("twice", "Error: Level broken: a second slot at (0, 0) is left out")]
    [InlineData("teleport to nowhere", "Error: The teleport at (3, 3) leads to (23, 3), where there is no slot, and is left out")]
    [InlineData("teleport upwards", "Error: The teleport at (3, 2) leads to (3, 5), from where chips would fall in a circle, and is left out")]
    [InlineData("teleports to each other", "Error: The teleport at (5, 0) leads to (3, 3), from where chips would fall in a circle, and is left out")]
    [InlineData("teleport to a generator", "Error: More than one teleport or generator fills (4, 7)")]
    [InlineData("winds against each other", "Error: The wind at (4, 3) lets chips fall in a circle, and is left out")]
    [InlineData("ingredients", "Error: The level can't be won: it lacks 3 of Acorn instead of 0")]
    [InlineData("colors", "Error: The level can't be won: it lacks chips of the colour Pink")]
    public void AFlawIsToldOnce(string flaw, string line)
    {
        Load(new TextAsset("broken", Break(flaw)));
        WaitForMove();
        Assert.Equal([line], Host.LogLines.Where(logged => logged.StartsWith("Error")));
        Assert.NotEmpty(FindMoves());
    }

    [Fact]
    public void ALevelWithoutAnyMoveIsLostByItsDesign()
    {
        Load(new TextAsset("broken", Break("no move")));
        WaitForMove();
        Assert.False(IsWon);
        Assert.True(Match3.WasLastLevelFailedByDesignError);
    }

    [Theory]
    [InlineData("{")]
    [InlineData("{}")]
    public void WhatIsNoLevelIsRefused(string text)
    {
        Host.ThrowsLoggedExceptions = false;
        Load(new TextAsset("broken", System.Text.Encoding.UTF8.GetBytes(text)));
        Host.Step(120);
        Assert.StartsWith("Error: Level broken cannot be played", Assert.Single(Host.LogLines, line => line.StartsWith("Error")));
        Assert.Null(Match3.LevelSession.Value);
    }

    private static byte[] Break(string flaw)
    {
        var level = JObject.Parse(Assets.Load<TextAsset>("boards/lawn")!.Text);
        var slots = (JArray)level["slots"]!;
        switch (flaw)
        {
            case "content":
                slots[0]["content"] = new JArray(new JObject { ["name"] = "Nothing", ["type"] = 0 });
                slots[9]["content"] = new JArray(new JObject { ["name"] = "Nothing", ["type"] = 0 });
                break;
            case "extension":
                level["extensions"] = new JArray(new JObject { ["prefabName"] = "Nothing" });
                break;
            case "goal":
                ((JArray)level["goals"]!).Add(new JObject { ["prefabName"] = "Nothing" });
                break;
            case "generators":
                foreach (var slot in slots)
                    slot["content"]?.Parent?.Remove();
                foreach (var slot in slots)
                    slot["content"] = new JArray(new JObject { ["name"] = "ColorChip", ["type"] = 0, ["parameters"] = new JArray(Color(slot)) });
                break;
            case "teleport to nowhere":
                AddTeleport(slots, new Int2(3, 3), new Int2(20, 0));
                break;
            case "teleport upwards":
                AddTeleport(slots, new Int2(3, 2), new Int2(0, 3));
                break;
            case "teleports to each other":
                AddTeleport(slots, new Int2(3, 0), new Int2(2, 3));
                AddTeleport(slots, new Int2(5, 0), new Int2(-2, 3));
                break;
            case "teleport to a generator":
                AddTeleport(slots, new Int2(3, 0), new Int2(1, 7));
                break;
            case "winds against each other":
                level["extensions"] = new JArray(new JObject { ["prefabName"] = "Wind", ["slotParameters"] = new JArray(Wind(3, "Right"), Wind(4, "Left")) });
                break;
            case "no move":
                foreach (var slot in slots.Where(slot => ((int)slot["position"]!["x"]! + (int)slot["position"]!["y"]!) % 2 == 0).ToArray())
                    slot.Remove();
                break;
            case "ingredients":
                ((JArray)level["goals"]!).Add(new JObject { ["prefabName"] = "AcornsGoal", ["parameters"] = new JArray(new JObject { ["name"] = "Count", ["Float"] = 3 }) });
                break;
            case "colors":
                level["goals"] = new JArray(new JObject { ["prefabName"] = "ColorCollectionGoal", ["parameters"] = new JArray(new JObject { ["name"] = "collection_targets", ["Text"] = "{\"Targets\":[{\"Color\":7,\"Count\":12}]}" }) });
                break;
            case "hole":
                foreach (var slot in slots.Where(slot => (int)slot["position"]!["y"]! == 4 && (int)slot["position"]!["x"]! is > 0 and < 7).ToArray())
                    slot.Remove();
                break;
            case "twice":
                slots.Add(slots[0].DeepClone());
                break;
        }
        return System.Text.Encoding.UTF8.GetBytes(level.ToString());
    }

    private static void AddTeleport(JArray slots, Int2 from, Int2 offset)
    {
        var slot = slots.First(slot => (int)slot["position"]!["x"]! == from.x && (int)slot["position"]!["y"]! == from.y);
        var target = new JObject { ["name"] = "target", ["Coordinate"] = new JObject { ["x"] = offset.x, ["y"] = offset.y } };
        slot["content"] = new JArray(new JObject { ["name"] = "Usko_Portal", ["type"] = 2, ["parameters"] = new JArray(target) });
    }

    private static JObject Wind(int x, string side) => new()
    {
        ["coord"] = new JObject { ["x"] = x, ["y"] = 3 }, ["parameters"] = new JArray(new JObject { ["name"] = side, ["Float"] = 1 }),
    };

    /// <summary>Stripes that no match starts with, but a move does.</summary>
    private static JObject Color(JToken slot)
    {
        var (x, y) = ((int)slot["position"]!["x"]!, (int)slot["position"]!["y"]!);
        return new JObject { ["name"] = "color", ["ItemColor"] = (2 * x + 2 * y + x / 2) % 5 };
    }
}
