/*
 * Plays the same round twenty times in one headless host and compares managed memory at two
 * points. A round clicks the start button in the city, then Play in the level window, waits until
 * the level shows its HUD, and loads the city again. Memory after round four is the base, so what
 * the first rounds load once and keep does not count as growth.
 */
using Engine;
using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Workbench;

namespace Bench;

/// <summary>Managed memory after twenty rounds from the city into a level and back, over that after four: what a round leaves behind adds up.</summary>
internal sealed class RoundsBench : IBench
{
    private const int FirstRounds = 4;
    private const int AllRounds = 20;

    public string Name => "rounds.ratio";

    public Limit Limit => new(1.05);

    public double Run()
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
        CityAtRest.Enter(host);
        long early = 0;
        for (var round = 1; round <= AllRounds; round++)
        {
            PlayLevelAndComeHome(host);
            if (round == FirstRounds)
                early = MeasureMemory();
        }
        // The cast keeps the fraction; whole-number division would turn 1.04 into 1.
        return (double)MeasureMemory() / early;
    }

    private static void PlayLevelAndComeHome(HeadlessHost host)
    {
        Scenes.Active.Find<OpenLevelStartButtonComponent>()!.GetComponent<Button>()!.Click();
        LevelDialogController? window = null;
        // The condition also fills window: it holds only when the top item is visible and carries
        // the controller, so window is not null once it does.
        host.StepUntil(
            () => Services.Resolve<IViewStack>().CurrentGuiItem.CurrentValue is { State.CurrentValue: ViewState.Visible, Instance: { } top }
                && (window = top.GetComponent<LevelDialogController>()) is not null,
            30);
        window!.SceneObject.GetComponentsInChildren<Button>().First(button => button.SceneObject.Name == "Play").Click();
        host.StepUntil(() => Services.TryResolve<IMatch3Scene>(out var level) && level.IsHudShown, 30);
        Services.Resolve<ICitySceneController>().LoadCityScene();
        host.StepUntil(() => CityAtRest.IsThere, 60);
    }

    /// <summary>
    /// Looked up at each use, because Latest may be another context once the scene has changed.
    /// </summary>
    private static Container Services => SceneContext.Latest!.Container;

    private static long MeasureMemory()
    {
        // The second collection frees what was still waiting for its finalizer in the first.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        return GC.GetTotalMemory(forceFullCollection: true);
    }
}
