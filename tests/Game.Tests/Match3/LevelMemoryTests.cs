using System.Runtime.CompilerServices;
using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.Match3;

/// <summary>All that a level is made of hangs together, so one forgotten reference keeps the whole of it.</summary>
public sealed class LevelMemoryTests : GameTest
{
    [Theory]
    [InlineData(6)]
    [InlineData(30)]
    public void NothingKeepsALevelThatIsOver(int levels)
    {
        var field = PlayLevelAfter(levels);
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.False(field.IsAlive);
    }

    /// <summary>In a method of its own, whose locals are gone when it ends.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference PlayLevelAfter(int levels)
    {
        WaitForHome();
        StartAfterLevels(levels);
        PlayLevel();
        WaitForLevel();
        var field = new WeakReference(Services.Resolve<Match3Field>());
        WinLevel();
        WaitFor<UskoWellDoneDialog>().OnPointerClick(new PointerEvent(0));
        WaitForHome();
        Host.Step(60);
        return field;
    }
}
