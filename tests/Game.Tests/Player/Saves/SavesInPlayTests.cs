using Orvat.Framework.Saves;

namespace Game.Tests.Saves;

public sealed class SavesInPlayTests : GameTest
{
    /// <summary>The disc would keep frames waiting at home, where each step of the story asks for a save.</summary>
    [Fact]
    public void WhatIsOnDiscIsNotWrittenAgain()
    {
        WaitForHome();
        var saves = Services.Resolve<ISaveEventDispatcher>();
        saves.FireSaveSignal(SaveTrigger.StoryTold);
        var lines = Host.LogLines.Count;
        Host.Clock.Advance(TimeSpan.FromMinutes(1));
        saves.FireSaveSignal(SaveTrigger.StoryTold);
        Assert.DoesNotContain(Host.LogLines.Skip(lines), line => line.Contains("Save state on disc"));
    }
}
