using Engine.UI;
using Game.Tests.LevelWindows;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.EscapeController;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.Gui;

public sealed class QuitTests : GameTest
{
    [Fact]
    public void EscapeClosesTheWindowThenAsksThenStays()
    {
        WaitFor<LevelDialogController>();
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
        WaitFor<LevelDialogController>();
        Press<LevelDialogController>("Play");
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
