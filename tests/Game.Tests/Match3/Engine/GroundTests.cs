/*
 * Checks the mesh that SlotRenderer builds around a set of slots. A template is emitted, Build
 * gets the parsed positions, and the vertices are counted by the sign of Extra.X: negative for
 * slot corners, otherwise border.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3Engine;

public sealed class GroundTests : IDisposable
{
    private readonly EngineServices _services = new(
        """_slotSize="1" """,
        ("ground", $"<Object><MeshRenderer/><SlotRenderer {Border}/></Object>"),
        ("inset", $"""<Object><MeshRenderer/><SlotRenderer _offsetTop="0.1" {Border}/></Object>"""));

    /// <summary>
    /// Static, because the field initializer above cannot read instance members.
    /// </summary>
    private static string Border => string.Join(' ',
        from name in new[] { "outerTopLeft", "outerTopRight", "outerBottomLeft", "outerBottomRight", "innerTopLeft", "innerTopRight",
            "innerBottomLeft", "innerBottomRight", "borderLeft", "borderRight", "borderBottom", "borderTop" }
        select $"_{name}=\"0 0 0.05 0.05\"");

    /// <summary>Counted are the corners of the slots, and the pieces of the border around them.</summary>
    [Theory]
    [InlineData("ground", "(0,0)", 4, 8)]
    [InlineData("ground", "(0,0) (1,0) (2,0)", 8, 12)]
    [InlineData("ground", "(0,0) (1,1)", 7, 16)]
    [InlineData("inset", "(0,0) (1,1)", 8, 16)]
    [InlineData("ground", "(0,0) (1,0) (0,1)", 8, 14)]
    public void TheBorderRunsAroundAllSlots(string template, string slots, int corners, int pieces)
    {
        var ground = _services.Content.Emit<SlotRenderer>(template)!;
        ground.Build([.. slots.Split(' ').Select(Int2.Parse)]);
        var vertices = ground.GetComponent<MeshRenderer>()!.Mesh.Vertices;
        // Slots that touch diagonally share a corner, so (0,0) (1,1) has 4 + 4 - 1 = 7; the inset
        // parts them, which gives 8.
        Assert.Equal(corners, vertices.Count(vertex => vertex.Extra.X < 0));
        // Each border piece has four vertices, so 8 pieces make 32.
        Assert.Equal(pieces * 4, vertices.Count(vertex => vertex.Extra.X >= 0));
    }

    public void Dispose() => _services.Dispose();
}
