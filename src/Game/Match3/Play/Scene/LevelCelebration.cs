using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What comes between the last goal and the final blast: the level's crystals, and a window that cheers.</summary>
public sealed class LevelCelebration(
    IMatch3Module match3Module, IMatch3SessionInfoModule sessionInfoModule, Match3ResourcesProvider resourcesProvider, IAssets assets, ITokens tokens,
    LevelTransactionsAnalyticsFromGetter levelFromGetter, ISaveEventDispatcher saveEventDispatcher, IViewStack viewStack)
{
    /// <summary>A breath between the last tick of a goal's counter and the celebration.</summary>
    private const float SecondsBeforeWindow = 0.35f;

    /// <summary>Read before anybody waits for it.</summary>
    private readonly SceneObject? _window = resourcesProvider.LevelCompletePanel.AssetId.Length > 0 ? assets.GetAsset(resourcesProvider.LevelCompletePanel) : null;

    public bool IsWindow(IGuiItem? item) => item is AbstractView view && view.Template == _window;

    /// <summary>Ends when the window is closed, and lets the level go on.</summary>
    /// <param name="onShow">Called right before the window opens.</param>
    public async ValueTask Show(Action onShow)
    {
        var reward = CreateCrystalsReward();
        // From now on the level is won, whatever becomes of the program.
        saveEventDispatcher.FireSaveSignal(SaveTrigger.M3SessionEnd);
        // Without a window to do it, the counters follow here.
        var isRewardShown = false;
        try
        {
            if (_window is null || sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is not { } rule)
                return;
            // The player wants to see the last piece arrive.
            await Wait.Until(() => !rule.Exists() || !rule.IsAnythingFlying);
            await Wait.Seconds(SecondsBeforeWindow);
            if (!rule.Exists())
                return;
            onShow();
            if (viewStack.CurrentGuiItem.CurrentValue is not null)
            {
                viewStack.Clear();
                await viewStack.WaitForStackRelease();
            }
            await viewStack.ShowModalView(new ViewData(_window, LayersId.PopUp, new DataProvider(reward)));
            isRewardShown = true;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
        finally
        {
            if (!isRewardShown)
                tokens.CarryOut(reward.RewardTransaction);
            // The won level waits for this, whatever became of the window.
            sessionInfoModule.CurrentSessionInfo?.rule.OrNone()?.AllTargetReached();
        }
    }

    /// <summary>The crystals belong to the player at once.</summary>
    private LevelResultData CreateCrystalsReward()
    {
        var crystals = match3Module.GetCrystalRewardByLevelComplexity(match3Module.LevelSession.Value!.LevelData.Complexity);
        if (match3Module is Match3Module module)
            module.LastCrystalsLevelReward = crystals;
        var from = levelFromGetter.GetLevelFrom();
        return new LevelResultData(tokens.CreateTransaction((int)TokenId.Crystal, crystals, from), from);
    }
}
