using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.UserAvatars;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.LiveOps;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <summary>Runs a market. When its time is up it waits until the player has opened their last parcels.</summary>
public sealed class MergeAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices liveOps, MergeServices services)
    : BaseLiveOpsAction(launchData, liveOps), IActionWithLevelReward, IDoublableLevelReward, ILiveOpsTutorial, IAvatarCondition, IMergeAction
{
    public const string MERGE_START = "merge_start";

    private readonly string _savedState = launchData.ActionStateJson ?? "";
    private MergeState _state = new();
    private bool _isPayingForLevels;

    public override string AnalyticsShortName => "merge";

    public SceneObject LevelRewardIcon => services.Resources.RewardIconAsset.Load()!;

    public int LastLevelRewardAmount => services.LevelGiver.LastLevelRewardAmount;

    public bool IsTutorialDue => !IsFinished && !Save.WasMergeTutorialShown;

    public override bool NeedFinishByTimer { get; set; }

    public override bool CanGoOn => true;

    public override string ExtraShowTargetType => "finish";

    public override bool HasTokensToPlay => Parcels > 0;

    /// <summary>The lesson introduces the first market, its window all others.</summary>
    protected override bool NeedShowWindowOnFirstStart => Save.WasMergeTutorialShown;

    /// <summary>The icon counts down before anybody has seen the window.</summary>
    protected override bool NeedStartTimerFirstTimeImmediate => true;

    private int Parcels => services.Tokens.GetTokenById((int)TokenId.Merge)?.Amount.CurrentValue ?? 0;

    private ILiveOpsActionsSave Save => services.Saves.LiveOpsActionsSave;

    /// <summary>Of its beginning, by the player's own calendar.</summary>
    private int Month => Device.ToLocal(TimerStartDateTicks).Month;

    public int GetNextLevelReward(LevelComplexity complexity) => _isPayingForLevels && !IsTimerFinished ? _state.GetTokensCountByComplexity(complexity) : 0;

    public void ApplyLevelRewardDoublingBonus()
    {
        if (!IsTimerFinished)
            services.LevelGiver.ApplyLevelRewardDoublingBonus();
    }

    /// <summary>Whoever was led here and turned away isn't called again by the window.</summary>
    public Task ShowTutorial()
    {
        OnWindowShowFirstTime();
        return services.Tutorial.ShowMergeTutorial(CancellationToken.None);
    }

    public bool IsEarned(AvatarUnlockCondition condition) => condition.StringValue == _state.SeasonName && condition.Type switch
    {
        AvatarUnlockConditionType.MergeMilestone => services.Rewards.IsAvatarMilestoneCompleted(),
        AvatarUnlockConditionType.MergeComplete => services.Collection.IsAllCollectionsCompleted(),
        _ => false,
    };

    public override IAssetReference<SceneObject> GetHudView() => services.Resources.MergeHudViewAsset;

    public override IAssetReference<SceneObject>? GetLevelStartDialogTemplate() => Save.WasMergeTutorialShown ? services.Resources.MergeM3HudViewAsset : null;

    public override async Task ShowWindowAsync(
        OfferWindowAnalyticsData analyticsData, bool needWaitForViewStackRelease, bool hidePreviousView, LayersId layersId)
    {
        var isTaughtHere = !Save.WasMergeTutorialShown;
        if (isTaughtHere)
            services.Tutorial.BeginAtTable();
        await base.ShowWindowAsync(analyticsData, needWaitForViewStackRelease, hidePreviousView, layersId);
        if (isTaughtHere)
            services.Tutorial.EndAtTable();
        if (services.Collection.IsAllCollectionsCompleted())
            ShowLeftover();
        else if (!IsTimerFinished)
            return;
        Finish();
    }

    /// <summary>From then on levels pay. An event that is over only waits for its window.</summary>
    public override void OnShowHud()
    {
        base.OnShowHud();
        if (_isPayingForLevels || IsTimerFinished)
            return;
        _isPayingForLevels = true;
        services.LevelGiver.Init(_state);
    }

    public override void OnTimerFinished()
    {
        // Whoever has won parcels may open them, though the window that announces a market never had its turn.
        if (Save.WasMergeTutorialShown && Parcels > _state.Config.StartTokensAmount)
            OnWindowShowFirstTime();
        base.OnTimerFinished();
        StopPaying();
        if (Save.WasMergeTutorialShown)
            NeedExtraShowWindow = true;
        else
            Finish();
    }

    protected override IAssetReference<SceneObject> GetWindow() => services.Resources.MergeMainViewAsset;

    protected override string GetSaveSateJson() => RecordJson.Write(_state);

    protected override void OnStart()
    {
        var isNew = _savedState.Length == 0;
        _state = (isNew ? null : services.States.Read(_savedState)) ?? services.States.Create(Month);
        services.Begin(_state, services.States.GetSkin(_state, Month));
        if (isNew)
        {
            // A market that never had its end has left them behind.
            PayForParcels();
            SetMergeTokensToStartAmount();
        }
        services.Collection.OnAllCollectionsCompleted += OnAllCollectionsCompleted;
        if (services.Collection.IsAllCollectionsCompleted())
            Finish();
    }

    /// <summary>Parcels don't keep, but something becomes of those that nobody opened.</summary>
    protected override void OnFinish()
    {
        PayForParcels();
        services.LevelGiver.MarkReplenishAnimationAsShown();
        services.Collection.OnAllCollectionsCompleted -= OnAllCollectionsCompleted;
        StopPaying();
        services.DropSystem.Dispose();
    }

    private void PayForParcels()
    {
        if (services.Rewards.ConvertTokens() is { } reward)
            services.LeftRewards.Add([reward], LiveOpsResourcesProvider.GetIdOfLook(ActionId, _state.SeasonName));
    }

    private void OnAllCollectionsCompleted() => services.Rewards.CarryOutFinalReward();

    /// <summary>The window does it itself, but others may have hidden it before.</summary>
    private void ShowLeftover()
    {
        var amount = Parcels;
        if (services.Rewards.ConvertTokens() is { } reward)
            services.Tokens.ShowTokenConvertWindow(new DataProvider(new TokenConversion((int)TokenId.Merge, amount, reward)));
    }

    private void StopPaying()
    {
        services.LevelGiver.Dispose();
        services.RewardsModifier.Dispose();
    }

    private void SetMergeTokensToStartAmount()
    {
        var missing = _state.Config.StartTokensAmount - Parcels;
        services.Tokens.CarryOut(services.Tokens.CreateTransaction((int)TokenId.Merge, missing, MERGE_START));
    }
}
