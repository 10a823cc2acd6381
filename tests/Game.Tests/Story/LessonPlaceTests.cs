using System.Globalization;
using Game.Tests.Gui;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Game.Tests.Story;

public sealed class LessonPlaceTests : WindowTest
{
    /// <summary>Where on the screen the thing is, and its size.</summary>
    public static TheoryData<float, float, float, float> Things => new()
    {
        { 0, 0, 110, 110 },
        { 1, 0, 110, 110 },
        { 0, 1, 110, 110 },
        { 1, 1, 110, 110 },
        { 0.5f, 0, 360, 120 },
        { 0.5f, 0.5f, 600, 90 },
    };

    [Theory, MemberData(nameof(Things))]
    public void HandAndWordsLeaveTheThingToBeSeenOnEveryScreen(float x, float y, float width, float height)
    {
        var gui = Container.Resolve<IGui>();
        gui.ShowView(Assets.Load<SceneObject>("story/bubble")!, (int)LayersId.Tutorial);
        var layer = Scenes.Active.Find<BesidePointer>()!.SceneObject.GetComponentInParents<GuiLayer>()!.SceneObject;
        var rectangle = string.Create(CultureInfo.InvariantCulture, $"""<Rect anchors="{x} {y} {x} {y}" pivot="{x} {y}" size="{width} {height}" />""");
        var thing = Container.Create(Read("thing", rectangle), layer);
        var hand = Container.Create(Assets.Load<SceneObject>("story/pointer")!, layer);
        var pointer = hand.RequireComponent<EdgeHint>();
        pointer.Target = thing.Transform;
        pointer.View.Show();

        foreach (var screen in (Vector2[])[new(1024, 1120), new(1920, 1080), new(560, 1000)])
        {
            Screen.Resize(screen);
            Host.Step(3);
            var words = AreaOf(Scenes.Active.Find<BesidePointer>()!.SceneObject);
            var shown = AreaOf(thing);
            var finger = AreaOf(hand.Find("finger/Hand")!);
            var room = ((RectTransform)layer.Transform).Rect;
            Assert.False(words.Overlaps(shown), $"{words} covers {shown} on {screen}");
            Assert.False(words.Overlaps(finger), $"{words} covers the hand at {finger} on {screen}");
            Assert.True(finger.Overlaps(shown) && !finger.Contains(shown.Center), $"The hand at {finger} points beside {shown}, or hides it, on {screen}");
            Assert.True(room.Contains(words.Min) && room.Contains(words.Max), $"{words} leaves {room}");
        }

        Rect AreaOf(SceneObject element) => FigureTools.GetArea((RectTransform)layer.Transform, (RectTransform)element.Transform);
    }
}
