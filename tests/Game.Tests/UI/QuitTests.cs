using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.EscapeController;

namespace Game.Tests.Gui;

public sealed class QuitTests : GameTest
{
    [Fact]
    public void EscapeClosesTheWindowThenAsksThenStays()
    {
        OpenNextLevel();
        PressEscape();
        Assert.False(IsAsked);
        Assert.Null(Stack.CurrentViewWrapper);

        PressEscape();
        Assert.True(IsAsked);
        PressEscape();
        Assert.False(IsAsked);

        PressEscape();
        Press<UwpExitWindow>("Yes");
        Assert.True(ApplicationEvents.IsQuitRequested);
    }

    [Fact]
    public void InALevelEscapeHasOtherMeanings()
    {
        PlayLevel();
        WaitForLevel();
        PressEscape();
        Assert.False(IsAsked);
    }

    private static IViewStack Stack => Services.Resolve<IViewStack>();

    private static bool IsAsked => Stack.CurrentViewWrapper?.IsContained<UwpExitWindow>() == true;

    private void PressEscape()
    {
        Host.Input.Press(Key.Escape);
        Host.Step(60);
    }
}
