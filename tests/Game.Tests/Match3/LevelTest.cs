using Engine.Injection;
using Gallery.Levels;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Game.Tests.Match3;

/// <summary>For tests that play levels as players do, without a window.</summary>
public abstract class LevelTest : HostTest
{
    protected LevelTest() => GalleryComponentsInUse();

    protected Container Services => Container.Root.Resolve<SceneContextRegistry>().Latest!.Container;

    protected Slots Slots => Services.Resolve<Slots>();

    protected SessionInfo Session => Services.Resolve<IMatch3SessionInfoModule>().CurrentSessionInfo!;

    protected LevelRule Rule => Session.rule!;

    /// <summary>Starts a level file and plays until the player may move.</summary>
    protected void Start(string level)
    {
        LevelStarter.FirstLevel = level;
        Host.Load("match3");
        Host.StepUntil(IsReady, atMostSeconds: 20);
    }

    private bool IsReady() => Container.Root.Resolve<SceneContextRegistry>().Latest is { } context
        && context.Container.HasBinding<IMatch3SessionInfoModule>()
        && context.Container.Resolve<IMatch3SessionInfoModule>().CurrentSessionInfo is { isPlaying: true, rule: { Mode.CurrentValue: PlayingMode.Wait } };

    private static void GalleryComponentsInUse() => Gallery.GalleryComponents.Use();
}
