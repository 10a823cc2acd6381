using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;

namespace Orvat.Tests.Match3.Impl;

/// <summary>The same moves lead to the same field.</summary>
public abstract class ComparingFieldTrackerTest : TrackerTest
{
    protected override void Check(string testName)
    {
        var scene = Services.Resolve<BaseMatch3SceneSubmodule>();
        Assert.Equal("", string.Join("\n", TestHelper.CompareCurrentGoalsStateWithTest(Services.Resolve<IMatch3Module>().LevelSession.Value!, testName)!));
        Assert.Equal("", string.Join("\n", TestHelper.CompareCurrentFieldStateWithTest(scene.CurrentSelectedDesign!, Services.Resolve<Slots>(), testName)!));
    }
}
