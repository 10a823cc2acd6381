/*
 * Measures the mesh a shadow has left after its holes are cut, and asks which touches it catches.
 * CreateShadow builds a 100 by 100 shadow with its hole figures and steps the host, because the
 * cutting happens only in later steps; Area then adds up the triangles. The last test makes its
 * own canvas, as a full shadow takes its size from there.
 */
using Engine.UI;
using Orvat.Framework.Gui.Impl;

namespace Game.Tests.Gui;

public sealed class ShadowTests : WindowTest
{
    private const string Square = "-10 -10, 10 -10, 10 10, -10 10";

    /// <summary>
    /// Overlapping holes count once: two squares of 400 share 200, so 600 goes. Of the hole over
    /// the edge only 10 by 10 lies inside, and the crossed outline forms two triangles of 25 each.
    /// Two points enclose nothing.
    /// </summary>
    [Theory]
    [InlineData("nothing", "", 10000)]
    [InlineData("a hole", Square, 9600)]
    [InlineData("holes that overlap", $"{Square}|0 -10, 20 -10, 20 10, 0 10", 9400)]
    [InlineData("a hole over the edge", "40 40, 60 40, 60 60, 40 60", 9900)]
    [InlineData("a hole that crosses itself", "0 0, 10 10, 10 0, 0 10", 9950)]
    [InlineData("nothing left", "-60 -60, 60 -60, 60 60, -60 60", 0)]
    [InlineData("an outline too short", "0 0, 5 5", 10000)]
    public void TheShadowIsWhatTheHolesLeave(string what, string holes, float area)
    {
        var shadow = CreateShadow("", holes);
        Assert.True(MathF.Abs(Area(shadow) - area) < 0.1f, $"{what}: {Area(shadow)}");
    }

    /// <summary>
    /// A fake hole is cut from the mesh like a real one, 10000 - 400 - 100 = 9500, yet the shadow
    /// and its collider still catch touches there.
    /// </summary>
    [Fact]
    public void FingersReachThroughHolesButNotThroughFakeOnes()
    {
        var shadow = CreateShadow("_supportFakeHoles=\"true\" _useCollider=\"true\"", Square, "_isFakeHole=\"true\" _points=\"20 20, 30 20, 30 30, 20 30\"");
        Assert.Equal((2, 9500f), (shadow.HoleCount, MathF.Round(Area(shadow))));
        Assert.False(shadow.AcceptsTouch(new Vector3(5, 5, 0)));
        Assert.True(shadow.AcceptsTouch(new Vector3(25, 25, 0)));
        var collider = shadow.GetComponent<PolygonCollider>()!;
        Assert.Equal((false, true, true), (collider.Contains(new Vector2(5, 5)), collider.Contains(new Vector2(25, 25)), collider.Contains(new Vector2(-40, 0))));

        // Switching off and on must not leave a second collider behind.
        shadow.SceneObject.SetActive(false);
        shadow.SceneObject.SetActive(true);
        Host.Step(4);
        Assert.Single(shadow.SceneObject.Components.OfType<PolygonCollider>());
    }

    [Fact]
    public void UntilItsHolesAreCutTheShadowCatchesEverything()
    {
        var shadow = Create("shadow", $"<Rect><ShadowMesh /><CustomHoleFigure _points=\"{Square}\" /></Rect>").RequireComponent<ShadowMesh>();
        Assert.True(shadow.AcceptsTouch(default));
        Host.Step(3);
        Assert.False(shadow.AcceptsTouch(default));
    }

    [Fact]
    public void AFullShadowCoversTheCanvasAndFollowsIt()
    {
        var canvas = new SceneObject("Canvas", isRect: true);
        canvas.AddComponent<Canvas>();
        Host.Step();
        var shadow = Container.Create(Read("shadow", "<Rect size=\"10 10\"><InputModuleGetter /><ShadowMesh _fullScreen=\"true\" /></Rect>"), canvas).RequireComponent<ShadowMesh>();
        Host.Step(4);
        Assert.Equal(720 * 1280, Area(shadow), 10f);
        Screen.Resize(new Vector2(1280, 1280));
        Host.Step(4);
        Assert.Equal(1280 * 1280, Area(shadow), 10f);
    }

    private ShadowMesh CreateShadow(string fields, string holes, string other = "_points=\"\"")
    {
        var figures = holes.Split('|').Select(points => $"<CustomHoleFigure _points=\"{points}\" />");
        var shadow = Create("shadow", $"<Rect size=\"100 100\"><ShadowMesh {fields} />{string.Concat(figures)}<CustomHoleFigure {other} /></Rect>");
        Host.Step(4);
        return shadow.RequireComponent<ShadowMesh>();
    }

    /// <summary>
    /// Half the length of the cross product of two edges is the area of a triangle. Triangles that
    /// overlapped would count twice, so the tests also notice those.
    /// </summary>
    private static float Area(ShadowMesh shadow)
    {
        var mesh = shadow.Mesh;
        return mesh.Triangles.Chunk(3).Sum(triangle =>
        {
            var (a, b, c) = (mesh.Vertices[triangle[0]].Position, mesh.Vertices[triangle[1]].Position, mesh.Vertices[triangle[2]].Position);
            return Vector3.Cross(b - a, c - a).Length() / 2;
        });
    }
}
