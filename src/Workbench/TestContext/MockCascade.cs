using Engine;
using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.Cascades.Impl;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Tests.Context.Scripts;

/// <summary>The event doesn't run, so levels yield no points.</summary>
public sealed class MockCascade : ICascade
{
    public event Action<int>? OnCollectedChanged { add { } remove { } }

    public event Action? OnRewardCollected { add { } remove { } }

    public event Action? OnLaunchFinished { add { } remove { } }

    public CascadeGoal Goal => CascadeGoal.DestroyTarget;

    public Sprite? CollectedIconSprite => null;

    public Sprite? LostIconSprite => null;

    public IAssetReference<WindowTheme>? Theme => null;

    public string NameLocalKey => "";

    public string DescriptionLocalKey => "";

    public bool IsCollectEnabled => false;

    public int Collected => 0;

    public bool IsAllRewardsGiven => false;

    public bool IsTutorialInProcess => false;

    public ICascadeState GetState() => new CascadeState();

    public Task ShowInfoWindow(OfferWindowAnalyticsData analyticsData, bool needWaitForViewStackRelease, bool hidePreviousView, LayersId layersId) => Task.CompletedTask;

    public SlotContentData GetTargetData() => new();

    public void SetReplenishData(HudReplenishData data)
    {
    }

    public HudReplenishData GetReplenishData() => HudReplenishData.Empty;

    public void ResetReplenishData()
    {
    }

    public void ResetAddToCollectedInWindow()
    {
    }

    public void AddCollected(int value)
    {
    }

    public void SetLevelRewardAmount(int amount)
    {
    }

    public void AddCollectedAsDoublingBonus(int value)
    {
    }

    public IReadOnlyList<ITransaction> GiveReward(int rewardId, IDataProvider? origin = null) => [];

    public int GetCompletedStagesCountByCollectedPoints(int collectedPoints) => 0;

    public int GetCollectedMultiplier(LevelComplexity complexity) => 0;

    public void UpdateViewedRewards()
    {
    }
}
