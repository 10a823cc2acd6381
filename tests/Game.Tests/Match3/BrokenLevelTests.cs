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
    [InlineData("twice", "Error: Level broken: a second slot at (0, 0) is left out")]
    public void AFlawIsToldOnce(string flaw, string line)
    {
        Load(new TextAsset("broken", Break(flaw)));
        WaitForMove();
        Assert.Equal([line], Host.LogLines.Where(logged => logged.StartsWith("Error")));
        Assert.NotEmpty(FindMoves());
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
        var level = JObject.Parse(Assets.Load<TextAsset>("match3/levels/meadow_1_1")!.Text);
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
            case "twice":
                slots.Add(slots[0].DeepClone());
                break;
        }
        return System.Text.Encoding.UTF8.GetBytes(level.ToString());
    }

    /// <summary>Stripes that no match starts with, but a move does.</summary>
    private static JObject Color(JToken slot)
    {
        var (x, y) = ((int)slot["position"]!["x"]!, (int)slot["position"]!["y"]!);
        return new JObject { ["name"] = "color", ["ItemColor"] = (2 * x + 2 * y + x / 2) % 5 };
    }
}
