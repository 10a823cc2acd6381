using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>
/// Reads and writes levels as JSON: keys are the stored field names, enumerations are numbers, lines are indented by tabs.
/// A missing key leaves the default, an unknown one is passed over.
/// </summary>
public static class LevelFile
{
    private static readonly JsonSerializer Serializer = JsonSerializer.Create(new JsonSerializerSettings
    {
        NullValueHandling = NullValueHandling.Ignore,
        Formatting = Formatting.Indented,
    });

    /// <summary>Brings up what reads levels: the first takes as long as many after it. Call this on a thread that has time.</summary>
    public static void Prepare() => TryRead(
        """
        {
            "fieldSize": {"x": 1, "y": 1},
            "goals": [{"parameters": [{}]}],
            "slots": [{"position": {"x": 0, "y": 0}, "content": [{"parameters": [{}]}]}],
            "_generatorPatterns": [{"Patterns": [{"PatternItemsParameters": [{"SpawnParameters": [{}]}]}]}]
        }
        """, nameof(Prepare), out _, tellsFlaws: false);

    /// <summary>
    /// Reads a level. What is wrong is logged, a line each: a flaw that play can do without is taken out,
    /// any other refuses the level. Who only looks ahead leaves the telling to whoever plays the level.
    /// </summary>
    public static bool TryRead(string text, string levelName, [NotNullWhen(true)] out LevelDesign? design, bool tellsFlaws = true)
    {
        design = null;
        try
        {
            var json = JObject.Parse(text);
            RemoveNulls(json);
            var read = json.ToObject<LevelDesign>(Serializer)!;
            foreach (var flaw in LevelFlaws.TakeOut(read))
                if (tellsFlaws)
                    Log.Error($"Level {levelName}: {flaw}");
            design = read;
            return true;
        }
        catch (Exception e) when (e is JsonException or FormatException or OverflowException)
        {
            if (tellsFlaws)
                Log.Error($"Level {levelName} cannot be played: {e.Message}");
            return false;
        }
    }

    public static string Write(LevelDesign design)
    {
        using var text = new StringWriter { NewLine = "\n" };
        using (var writer = new JsonTextWriter(text) { Indentation = 1, IndentChar = '\t' })
            Serializer.Serialize(writer, design);
        return text.ToString();
    }

    /// <summary>A null counts as a missing key or entry, so that no list of a level has holes.</summary>
    private static void RemoveNulls(JObject json)
    {
        foreach (var value in json.Descendants().Where(token => token.Type == JTokenType.Null).ToList())
        {
            if (value.Parent is JProperty property)
                property.Remove();
            else
                value.Remove();
        }
    }
}
