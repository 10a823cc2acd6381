using System.Globalization;
using Engine.UI;
using Orvat.Framework.OrvatTween.Impl;

namespace Game.Tests.Tweens;

public class EntryTests : TweenTest
{
    /// <summary>What an entry leaves behind, in a sequence and as a step; "-" where it leaves the target alone.</summary>
    [Theory]
    [InlineData("""<Move points="by 1 2 3"/>""", "Position", "<11, 22, 33>")]
    [InlineData("""<MoveX points="5, by 1"/>""", "Position", "<6, 20, 30>")]
    [InlineData("""<LocalMoveZ points="0"/>""", "LocalPosition", "<10, 20, 0>")]
    [InlineData("""<ScaleY points="times 3"/>""", "LocalScale", "<1, 3, 1>")]
    [InlineData("""<Jump points="1 2 3" _jumpPower="50" _numJumps="2"/>""", "Position", "<1, 2, 3>")]
    [InlineData("""<ShakePosition points="5 5 0"/>""", "Position", "<10, 20, 30>")]
    [InlineData("""<PunchPosition points="5 5 0"/>""", "Position", "<10, 20, 30>")]
    [InlineData("""<Path points="by 1 0 0, by 0 1 0, by 0 0 1" _pathType="catmullRom"/>""", "Position", "<11, 21, 31>")]
    public void TransformEntriesEndWhereTheySay(string entry, string property, string expected)
    {
        Assert.Equal(expected, Play(entry, asSteps: false, NewPlacedTarget(), property));
        Assert.Equal(expected, Play(entry, asSteps: true, NewPlacedTarget(), property));
    }

    [Theory]
    [InlineData("""<AnchorPosY points="by 5"/>""", "AnchoredPosition", "<0, 5>")]
    [InlineData("""<SizeDelta points="10.6 20.4" _snapping="true"/>""", "SizeDelta", "<11, 20>")]
    [InlineData("""<Pivot points="1 0"/>""", "Pivot", "<1, 0>")]
    [InlineData("""<ShakeAnchorPos points="5"/>""", "AnchoredPosition", "<0, 0>")]
    public void RectEntriesEndWhereTheySay(string entry, string property, string expected)
    {
        Assert.Equal(expected, Play(entry, asSteps: false, NewRect(), property));
        Assert.Equal(expected, Play(entry, asSteps: true, NewRect(), property));
    }

    [Fact]
    public void ColorsKeepWhatAnEntryDoesNotNameAndStepsKeepToLimits()
    {
        var rect = NewRect();
        var image = rect.GetComponent<Image>()!;
        image.Color = new Color(1, 0, 0);
        Play("""<GraphicAlpha points="0.5"/>""", asSteps: false, rect);
        Assert.Equal(new Color(1, 0, 0, 0.5f), image.Color);
        Play("""<ImageAlpha points="1.5"/>""", asSteps: true, rect);
        Assert.Equal(new Color(1, 0, 0), image.Color);
        Play("""<ImageColor points="#00ff00"/>""", asSteps: false, rect);
        Assert.Equal(new Color(0, 1, 0), image.Color);

        var slider = rect.SceneObject.AddComponent<Slider>();
        slider.Max = 10;
        Play("""<SliderMove points="20"/>""", asSteps: true, rect);
        Assert.Equal(10, slider.Value);
    }

    [Fact]
    public void EachSpriteBelowFadesFromItsOwnAlpha()
    {
        var target = NewTarget();
        SpriteRenderer AddSprite(float alpha)
        {
            var sprite = new SceneObject("Sprite", target.SceneObject).AddComponent<SpriteRenderer>();
            sprite.Color = new Color(1, 1, 1, alpha);
            return sprite;
        }

        var (first, second) = (AddSprite(0.2f), AddSprite(0.4f));
        Play("""<ChildrenSpriteAlpha points="by 0.5"/>""", asSteps: false, target);
        Assert.Equal((0.7f, 0.9f), (first.Color.A, second.Color.A));
        Play("""<ChildrenSpriteAlpha points="times 0"/>""", asSteps: true, target);
        Assert.Equal((0, 0), (first.Color.A, second.Color.A));
    }

    [Theory]
    [InlineData(350, "0 0 10", 360)]
    [InlineData(10, "0 0 -10", 0)]
    [InlineData(0, "by 0 0 270", 135)]
    [InlineData(-90, "by 0 0 270", 45)]
    [InlineData(0, "0 0 360", 180)]
    public void TurnsByTheShorterWayUnlessMoreIsAskedFor(float from, string to, float halfWay)
    {
        var target = NewTarget();
        target.LocalRotation = new Vector3(0, 0, from);
        Read($"""<LocalRotation points="{to}" time="1" ease="linear"/>""").CreateTweenSequence(target).Play(0);
        Run(0.5f);
        Assert.Equal(0, MathF.IEEERemainder(halfWay - target.LocalRotation.Z, 360), 0.001f);
    }

    [Fact]
    public void EntriesWithoutTheirComponentSayWhatIsMissing()
    {
        var target = NewTarget();
        Play("""<AnchorPos points="1 1"/>""", asSteps: true, target);
        target.SceneObject.AddComponent<Camera>();
        Play("""<CameraFieldOfView points="1"/>""", asSteps: true, target);
        target.SceneObject.AddComponent<Light>();
        Play("""<LightShadowStrength points="1"/>""", asSteps: true, target);
        Play("""<ImageFillAmount points="1"/>""", asSteps: true, NewRect());
        Assert.Equal(
            [
                "Scene object Target does not contain RectTransform!",
                "Scene object Target Camera is in orthographic mode!",
                "Scene object Target Light shadows is None!",
                "Scene object Target Image is not Filled!",
            ],
            Log.Lines);
    }

    private static Transform NewPlacedTarget()
    {
        var target = NewTarget();
        target.Position = new Vector3(10, 20, 30);
        return target;
    }

    private string Play(string entry, bool asSteps, Transform target, string property = "Position")
    {
        var timed = entry.Replace("points", """time="1" points""");
        var sequence = asSteps
            ? Read<TweenSubSequenceData>($"<TweenSubSequenceData>{timed}</TweenSubSequenceData>").CreateTweenSequence(target)
            : Read(timed).CreateTweenSequence(target);
        sequence.Play(0);
        Run(1.125f);
        Assert.True(sequence.IsComplete());
        return target.GetType().GetProperty(property)!.GetValue(target) is IFormattable value ? value.ToString(null, CultureInfo.InvariantCulture) : "";
    }
}
