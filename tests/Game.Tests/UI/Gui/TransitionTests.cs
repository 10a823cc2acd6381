/*
 * Checks which animated parts a window plays, depending on the window it gives way to or comes
 * after. Two windows name each other in their transition settings, and each LoudPart leaves its
 * name and direction in the shared list Heard. One run opens both and closes them again, so the
 * list gives the whole order.
 */
using Orvat.Framework.Gui.Impl;

namespace Game.Tests.Gui;

public sealed class TransitionTests : WindowTest
{
    [Fact]
    public void AWindowHandsOverAsFitsTheOtherOne()
    {
        WriteSecond();
        Read("first", Window("""
            <_nullTransitionViewConfig><overrideAnimatedViews><LoudPart name="alone" /></overrideAnimatedViews></_nullTransitionViewConfig>
            <_closeButtonTransitionViewConfig><overrideAnimatedViews><LoudPart name="cross" /></overrideAnimatedViews></_closeButtonTransitionViewConfig>
            <_transitionViewConfigs>
              <Item template="second"><transitionViewConfig><overrideAnimatedViews><LoudPart name="to second" /></overrideAnimatedViews></transitionViewConfig></Item>
            </_transitionViewConfigs>
            """));
        // Heard belongs to the type, not to one window, so what it holds already must go first.
        LoudPart.Heard.Clear();
        var first = Open<string>("first");
        var second = Open<string>("second");
        // A plain Hide plays the window's own part, and the first window comes back as if alone;
        // the close button then plays the cross.
        Window<TransitionCompositeAnimatedWindow>().Hide();
        AnswerOf(second);
        Window<TransitionCompositeAnimatedWindow>().CloseButton!.Click();
        AnswerOf(first);
        Assert.Equal(
            ["alone comes", "to second goes", "from first comes", "own goes", "alone comes", "cross goes"], LoudPart.Heard);
    }

    /// <summary>The two name each other, so both must be there when the first is read.</summary>
    private static void WriteSecond()
    {
        var folder = Directory.CreateDirectory(Path.Combine(Folders.Root, "content", "first")).FullName;
        File.WriteAllText(Path.Combine(folder, "second.xml"), Window("""
            <_transitionViewConfigs>
              <Item template="first"><transitionViewConfig><overrideAnimatedViews><LoudPart name="from first" /></overrideAnimatedViews></transitionViewConfig></Item>
            </_transitionViewConfigs>
            """));
    }

    /// <summary>
    /// Puts the given fields beside the default part "own", which plays where no more fitting
    /// setting applies.
    /// </summary>
    private static string Window(string fields) => $"""
        <Rect>
          <TransitionCompositeAnimatedWindow closeButton="#Close">
            <_animatedViews><LoudPart name="own" /></_animatedViews>
            {fields}
          </TransitionCompositeAnimatedWindow>
          <Rect name="Close"><Button /></Rect>
        </Rect>
        """;
}
