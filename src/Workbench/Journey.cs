/*
 * Drives the running game through a number of levels and then quits it. Begin lets FrontDoor press
 * the play button, then splits the way into two stretches per level: until the player has a turn,
 * and until the session is won or lost. GoOnUntil runs both kinds, touching the game at intervals
 * and logging the longest frame under the name from WayTo or In. A lost level counts as played,
 * too.
 */
using System.Globalization;
using Engine;
using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests.Impl;
using Workbench.Levels;
using Workbench.Restless;

namespace Workbench;

/// <summary>Goes in through the front door, plays some levels without a hand on the mouse, and tells how long the longest frames were.</summary>
public static class Journey
{
    /// <summary>Begins a line of the log for each part of the way, which ends with seconds.</summary>
    public const string LongestFrame = "The longest frame ";

    private const int FramesBetweenTouches = 20;
    private const float SecondsToFindPlay = 1;

    private static readonly string[] WaysOn = ["Play", "Great", "Take", "Thanks", "Continue", "Close"];

    public static string WayTo(int level) => $"before level {level}";

    public static string In(int level) => $"in level {level}";

    public static async ValueTask Begin(int levels)
    {
        FrontDoor.SecondsToFindPlay = SecondsToFindPlay;
        FrontDoor.GoInSoon();
        // FrontDoor waits the same second after finding the button, so the measuring begins at
        // about the time of the click and not while the start scene loads.
        await Wait.Until(static () => FrontDoor.FindPlayButton() is not null);
        await Wait.Seconds(SecondsToFindPlay);
        for (var level = 1; level <= levels; level++)
        {
            await GoOnUntil(static () => RandomPlayer.HasTurn, WayTo(level));
            // Services belongs to the latest scene context, so the module is resolved only once
            // the level has given the player a turn.
            var (match3, isOver) = (LevelGame.Services.Resolve<IMatch3Module>(), false);
            match3.OnSessionWin += End;
            match3.OnSessionFail += End;
            await GoOnUntil(() => isOver, In(level));
            match3.OnSessionWin -= End;
            match3.OnSessionFail -= End;

            void End(object? session) => isOver = true;
        }
        ApplicationEvents.Quit();
    }

    private static async ValueTask GoOnUntil(Func<bool> isThere, string part)
    {
        var longest = 0f;
        // Where the condition holds from the start, no frame passes and the log gets 0.000.
        for (var frame = 1; !isThere(); frame++)
        {
            await Wait.NextUpdate();
            longest = Math.Max(longest, GameTime.RealDelta);
            // Frames count from 1, so the first touch comes at frame 20; only if no move can be
            // made does it look for a button.
            if (frame % FramesBetweenTouches == 0 && !RandomPlayer.TryMove())
                GoOn();
        }
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"{LongestFrame}{part} took {longest:0.000}"));
    }

    /// <summary>Where no button leads on, a click anywhere does.</summary>
    private static void GoOn()
    {
        if (CalmPlayer.FindButtons().Find(static button => button.GetComponent<OpenLevelStartButtonComponent>() is not null || WaysOn.Contains(button.SceneObject.Name)) is { } way)
            way.Click();
        else
            Events.SendUp(EventSystem.Raycast(Screen.Size / 2).Target, new PointerEvent(0), static (IPointerClick handler, PointerEvent what) => handler.OnPointerClick(what));
    }
}
