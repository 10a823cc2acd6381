using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework.Analytics;
using Orvat.Framework.Analytics.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts during a level what nobody can tell afterwards.</summary>
public sealed class LevelFinishDataCollector(
    IMatch3Module match3Module, Match3SceneSubmodule scene, ICommonMatch3Config config, IInAppPurchasesModule purchases, IAnalyticsRemoteConfig analyticsConfig)
    : IInitializable, IDisposable
{
    /// <summary>Those of the latest level.</summary>
    internal LevelCounts Counts { get; private set; } = new();

    public void Initialize()
    {
        match3Module.OnSessionStart += Begin;
        match3Module.OnSessionEnd += End;
        match3Module.OnBuyBoosterCallback += OnBuyBooster;
        purchases.OnPurchase += OnPurchase;
        scene.OnShuffle += OnShuffle;
        scene.OnFinalBlastStart += OnFinalBlastStart;
        scene.OnFinalBlastComplete += OnFinalBlastComplete;
        scene.OnFinalBlastSkip += OnFinalBlastOver;
        scene.OnBoosterUsed += OnBoosterUsed;
        scene.OnAmuletSpawned += OnAmuletSpawned;
        scene.OnPrepareBombMix += OnPrepareBombMix;
        scene.OnColorBombTargetsSelected += OnColorBombTargetsSelected;
        scene.OnShowHud += OnShowHud;
        ApplicationEvents.FocusChanged += OnFocusChanged;
    }

    public void Dispose()
    {
        match3Module.OnSessionStart -= Begin;
        match3Module.OnSessionEnd -= End;
        match3Module.OnBuyBoosterCallback -= OnBuyBooster;
        purchases.OnPurchase -= OnPurchase;
        scene.OnShuffle -= OnShuffle;
        scene.OnFinalBlastStart -= OnFinalBlastStart;
        scene.OnFinalBlastComplete -= OnFinalBlastComplete;
        scene.OnFinalBlastSkip -= OnFinalBlastOver;
        scene.OnBoosterUsed -= OnBoosterUsed;
        scene.OnAmuletSpawned -= OnAmuletSpawned;
        scene.OnPrepareBombMix -= OnPrepareBombMix;
        scene.OnColorBombTargetsSelected -= OnColorBombTargetsSelected;
        scene.OnShowHud -= OnShowHud;
        ApplicationEvents.FocusChanged -= OnFocusChanged;
        Counts.Fps?.Dispose();
    }

    private void Begin(ILevelSession session)
    {
        Counts.Fps?.Dispose();
        Counts = new LevelCounts();
    }

    private void End()
    {
        Counts.Seconds = (int)(GameTime.Unscaled.Now - Counts.StartTime);
        Counts.FpsData = Counts.Fps?.GetFpsData();
        Counts.IsOver = true;
    }

    private void OnBuyBooster(int boosterId, int amount) => Count(Counts.Bought, boosterId, amount);

    private void OnBoosterUsed(int boosterId, Int2 position) => Count(Counts.Used, boosterId, 1);

    private void Count(Dictionary<TokenId, int> counts, int boosterId, int amount)
    {
        if (config.GetBoosterConfig(boosterId) is BoosterConfigWithToken { TokenId: var token })
            counts[(TokenId)token] = counts.GetValueOrDefault((TokenId)token) + amount;
    }

    private void OnPurchase(DefaultShopItemRuntimeData item, ITransaction[] goods) =>
        Counts.Crystals += goods.Where(token => token.TokenId == (int)TokenId.Crystal).Sum(token => token.Value);

    private void OnShuffle() => Counts.Shuffles++;

    private void OnFinalBlastStart(ILevelSession? session) =>
        (Counts.MovesBeforeBlast, Counts.BlastStart) = (session?.Moves.CurrentValue, GameTime.Scaled.Now);

    private void OnFinalBlastComplete(ILevelSession? session) => OnFinalBlastOver();

    /// <summary>Whoever closes the game before it starts skips it as well.</summary>
    private void OnFinalBlastOver() => Counts.BlastSeconds = (float)(GameTime.Scaled.Now - Counts.BlastStart ?? 0);

    private void OnAmuletSpawned(int tokenId) => Counts.TakenAlong.Add((TokenId)tokenId);

    private void OnPrepareBombMix(BaseChip first, BaseChip second, BaseChipMix mix)
    {
        if (Counts.MovesBeforeBlast is null)
            Counts.Mixes.Add(first, second);
    }

    private void OnColorBombTargetsSelected(BaseChip first, BaseChip? second, int targets)
    {
        if (Counts.MovesBeforeBlast is null)
            Counts.Rainbows.Add(first, second, targets);
    }

    private void OnShowHud() => Counts.Fps ??= new FpsMeasurementObject(analyticsConfig);

    private void OnFocusChanged(bool hasFocus)
    {
        if (!hasFocus && !Counts.IsOver && !purchases.IsInProgress)
            Counts.Skips++;
    }
}
