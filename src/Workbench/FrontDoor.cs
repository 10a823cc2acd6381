using System.Runtime.CompilerServices;
using Engine;
using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Loader.Impl;
using Orvat.HollinOfUsko.Welcome;

namespace Workbench;

/// <summary>Goes into the game as players do.</summary>
public static class FrontDoor
{
    /// <summary>Whether whoever talks is heard out at once. Who wants to listen takes that back afterwards.</summary>
    public static bool SkipsTalks { get; set; } = true;

    /// <summary>People take a moment to find the play button, in which the game makes what home needs. Tests take none.</summary>
    public static float SecondsToFindPlay { get; set; }

    /// <summary>
    /// Returns at once. While the test goes on, the terms are accepted and the play button is pressed as soon as they are there, and whoever
    /// wants to talk is heard out.
    /// </summary>
    public static void Enter(HeadlessHost host)
    {
        host.Load("start");
        GoInSoon();
    }

    /// <summary>The same where the game began anew by itself.</summary>
    public static void GoInSoon() => GoIn().Forget();

    /// <summary>The terms, if they are being asked.</summary>
    public static UserLicenseAgreementDialog? FindTerms() =>
        SceneContext.Latest is { } context && context.Container.TryResolve<IViewStack>(out var stack)
            && stack.CurrentGuiItem.CurrentValue is { State.CurrentValue: ViewState.Visible } window
            ? window.Instance?.GetComponent<UserLicenseAgreementDialog>()
            : null;

    public static PlayButton? FindPlayButton() => Scenes.Find("start")?.Find<PlayButton>();

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => (SkipsTalks, SecondsToFindPlay) = (true, 0));

    private static async ValueTask GoIn()
    {
        PlayButton? play;
        while ((play = FindPlayButton()) is null)
        {
            FindTerms()?.SceneObject.GetComponentInChildren<Button>()!.Click();
            await Wait.NextUpdate();
        }
        if (SecondsToFindPlay > 0)
            await Wait.Seconds(SecondsToFindPlay);
        play.GetComponent<Button>()!.Click();
        var game = Scenes.Find("contexts/main")!;
        var people = game.Find<SceneContext>()!.Container.Resolve<CharactersModule>();
        while (game.IsLoaded)
        {
            await Wait.NextUpdate();
            if (SkipsTalks && people.TrySkipDialog())
                Scenes.Active.Find<DialogAnswerButton>()?.GetComponent<Button>()!.Click();
        }
    }
}
