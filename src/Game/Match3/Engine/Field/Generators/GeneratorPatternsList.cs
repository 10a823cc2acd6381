/*
 * Holds a level's generator patterns, the first for weights and the others found by number. The
 * list must not be empty when MainPattern is read.
 */
using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

[JsonObject(MemberSerialization.OptIn)]
public sealed class GeneratorPatternsList
{
    [JsonProperty] public List<GeneratorPatternData> Patterns = [];

    /// <summary>The pattern whose weights hold for every generator.</summary>
    public GeneratorPatternData MainPattern => Patterns[0];

    /// <summary>
    /// ApplyTo leaves the number alone, so this pattern has PatternId 0.
    /// </summary>
    public static GeneratorPatternsList GetDefault(GeneratorPatternContent content)
    {
        var pattern = new GeneratorPatternData();
        content.ApplyTo(pattern);
        return new GeneratorPatternsList { Patterns = [pattern] };
    }

    /// <summary>
    /// The first match wins; an unknown number gives null.
    /// </summary>
    public GeneratorPatternData? GetPatternDataById(int id) => Patterns.Find(pattern => pattern.PatternId == id);

    public GeneratorPatternsList Clone() => new() { Patterns = Patterns.ConvertAll(pattern => pattern.Clone()) };
}
