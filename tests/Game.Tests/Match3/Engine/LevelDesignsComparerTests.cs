/*
 * Checks the report that LevelDesignsComparer gives for two designs. Both come from the same
 * factory and can differ only in the layer of one slot content, so the report must follow that
 * single difference from the slot through its content down to the parameter, one "---" deeper at
 * each step.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3Engine;

public sealed class LevelDesignsComparerTests
{
    [Fact]
    public void TellsADifferenceWithAllItIsPartOf()
    {
        var lines = LevelDesignsComparer.GetDifferences(CreateDesign(layer: 2), CreateDesign(layer: 3), "Current", "Expected");

        Assert.Equal(7, lines.Count);
        // The first entry also holds a multi-line dump of the slot, so only its beginning is
        // compared.
        Assert.StartsWith("Current slot with position 2, 3 is not equal Expected slot with position 2, 3\nCurrent slot settings:\n{", lines[0]);
        Assert.Equal(
            [
                "--- SlotSettings diff:",
                "--- SlotSettingsA content[0] is not equal SlotSettingsB content[0]",
                "--- --- SlotContent diff:",
                "--- --- SlotContentA parameters[0] is not equal SlotContentB parameters[0]",
                "--- --- --- Parameters diff:",
                "--- --- --- LevelParameterA 'layer' Float = 2; LevelParameterB 'layer' Float = 3",
            ],
            lines[1..]);
    }

    /// <summary>
    /// Guards against false reports, since the two designs are equal but separate objects.
    /// </summary>
    [Fact]
    public void EqualDesignsDoNotDiffer() =>
        Assert.Empty(LevelDesignsComparer.GetDifferences(CreateDesign(layer: 2), CreateDesign(layer: 2), "Current", "Expected"));

    private static LevelDesign CreateDesign(int layer) => new()
    {
        goals = [new LevelGoalInfo("Acorns") { parameters = [new("count") { Int = 4 }] }],
        slots = [new SlotSettings(new Int2(2, 3)) { content = [new SlotContentData("Ice", SlotContentData.Type.Block, [new("layer") { Int = layer }])] }],
    };
}
