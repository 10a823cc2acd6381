using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>A piñata that won levels fill with crystals. With enough in it one may break it; a full one takes no more.</summary>
public sealed class PiggyBankAction : OfferAction, IDoublableLevelReward
{
    public const string ACTION_TYPE_STRING = "piggy_bank";

    private readonly IMatch3Module _match3;
    private readonly PiggyBankParameters _parameters;
    private readonly PiggyBankState _state;

    /// <summary>Before the last level.</summary>
    private PiggyBankProgressState _stateBeforeLevelReward;
    private string _extraShowTargetType = "";

    public PiggyBankAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, OfferServices own, IMatch3Module match3) : base(launchData, services, own)
    {
        _match3 = match3;
        _parameters = ReadParameters<PiggyBankParameters>();
        _state = ReadState<PiggyBankState>(launchData.ActionStateJson);
        if (string.IsNullOrEmpty(launchData.ActionStateJson))
            _state.Crystals = _parameters.StartCrystals;
        ResetCrystalsData();
        match3.OnAllTargetsIsReached += OnAllTargetsIsReached;
    }

    public override string AnalyticsShortName => "pb";

    public override bool CanBeShowForRemainder => IsBuyUnlocked && IsAvailable;

    /// <summary>Of what can't be taken today the badge tells.</summary>
    public override bool NeedExtraShowWindow
    {
        get => base.NeedExtraShowWindow && IsAvailable;
        set => base.NeedExtraShowWindow = value;
    }

    public override string ExtraShowTargetType => _extraShowTargetType;

    public int Crystals
    {
        get => _state.Crystals;
        set
        {
            _state.Crystals = value;
            // The shops sell what is in it now.
            SetUpPurchases();
        }
    }

    public int CrystalsUnlock => _parameters.CrystalsUnlock;

    public int CrystalsFull => _parameters.CrystalsFull;

    public PiggyBankProgressState ProgressState => GetPiggyBankProgressState(Crystals);

    public bool IsBuyUnlocked => ProgressState != PiggyBankProgressState.BuyLocked;

    public bool WasWindowOpenOnUnlockedState => _state.WasWindowOpenOnUnlockedState;

    public bool WasWindowOpenOnFullState => _state.WasWindowOpenOnFullState;

    public int LastLevelRewardAmount { get; private set; }

    /// <summary>The last filling, until the icon has shown it.</summary>
    public PiggyBankReplenishData ReplenishData { get; private set; } = null!;

    public int GetTokensToReplenishByComplexity(LevelComplexity complexity) =>
        new PointsByComplexity(_parameters.CrystalsStepDefault, _parameters.CrystalsStepHard, _parameters.CrystalsStepExpert).Get(complexity);

    public PiggyBankProgressState GetPiggyBankProgressState(int crystals) =>
        crystals >= CrystalsFull ? PiggyBankProgressState.Full : crystals >= CrystalsUnlock ? PiggyBankProgressState.BuyUnlocked : PiggyBankProgressState.BuyLocked;

    public void ResetCrystalsData() => ReplenishData = new PiggyBankReplenishData(Crystals, 0, Crystals);

    /// <summary>As it is now.</summary>
    public PurchaseItemRuntimeData? CreateItem() => GetOfferBundleWithPinataCrystals() is { } bundle ? CreateItem(bundle, isActive: true, Finish) : null;

    public override IReadOnlyList<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeDataForBank() => IsBuyUnlocked ? [.. GetAllPurchaseItemRuntimeData()] : [];

    public override Task ShowWindowAsync(OfferWindowAnalyticsData analyticsData, bool needWaitForViewStackRelease, bool hidePreviousView, LayersId layersId)
    {
        _state.WasWindowOpenOnUnlockedState = IsBuyUnlocked;
        _state.WasWindowOpenOnFullState = ProgressState == PiggyBankProgressState.Full;
        NeedExtraShowWindow = false;
        return base.ShowWindowAsync(analyticsData, needWaitForViewStackRelease, hidePreviousView, layersId);
    }

    /// <summary>Who goes on at once sees the last level's crystals fly in there.</summary>
    public override IAssetReference<SceneObject>? GetLevelStartDialogTemplate() => GetHudView();

    public void ApplyLevelRewardDoublingBonus()
    {
        var reward = LastLevelRewardAmount;
        LastLevelRewardAmount = 0;
        if (reward > 0)
            Fill(reward, isDoubling: true);
    }

    protected override IEnumerable<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeData() => CreateItem() is { } item ? [item] : [];

    protected override IDataProvider GetWindowData(OfferWindowAnalyticsData analyticsData) => new DataProvider(base.GetWindowData(analyticsData), CreateItem());

    protected override string GetSaveSateJson() => RecordJson.Write(_state);

    protected override void InitializePurchases()
    {
        base.InitializePurchases();
        _state.OfferBundle = CopyBundle(_parameters.Offer);
    }

    protected override void OnFinish() => _match3.OnAllTargetsIsReached -= OnAllTargetsIsReached;

    /// <summary>Whatever else the calendar put into it stays.</summary>
    private OfferBundle? GetOfferBundleWithPinataCrystals()
    {
        if (_state.OfferBundle is not { } bundle)
            return null;
        var filled = new OfferBundle(bundle);
        filled.SetTokenAmount((int)TokenId.Crystal, Crystals);
        return filled;
    }

    private void OnAllTargetsIsReached(ILevelSession session)
    {
        _stateBeforeLevelReward = ProgressState;
        var before = Crystals;
        ResetCrystalsData();
        Fill(GetTokensToReplenishByComplexity(session.LevelData.Complexity), isDoubling: false);
        LastLevelRewardAmount = Crystals - before;
    }

    private void Fill(int crystals, bool isDoubling)
    {
        var before = Crystals;
        Crystals = Math.Max(before, Math.Min(before + crystals, CrystalsFull));
        // The player reads what the level is worth, even if it doesn't all go in.
        ReplenishData = ReplenishData with { CrystalsAdd = ReplenishData.CrystalsAdd + (isDoubling ? Crystals - before : crystals), CrystalsAfterAdd = Crystals };
        CheckProgressThresholds();
    }

    private void CheckProgressThresholds()
    {
        if (ProgressState == _stateBeforeLevelReward)
            return;
        NeedExtraShowWindow = true;
        _extraShowTargetType = _stateBeforeLevelReward == PiggyBankProgressState.BuyLocked ? "moneybox_min" : "moneybox_full";
    }
}

/// <summary>What its entry in the calendar says.</summary>
public sealed record PiggyBankParameters
{
    /// <summary>The name of the bundle that is sold, with the crystals in it.</summary>
    [JsonProperty("offer")]
    public string Offer { get; init; } = "";

    [JsonProperty("start_crystals")]
    public int StartCrystals { get; init; }

    [JsonProperty("crystals_step_default")]
    public int CrystalsStepDefault { get; init; }

    [JsonProperty("crystals_step_hard")]
    public int CrystalsStepHard { get; init; }

    [JsonProperty("crystals_step_expert")]
    public int CrystalsStepExpert { get; init; }

    [JsonProperty("crystals_unlock")]
    public int CrystalsUnlock { get; init; }

    [JsonProperty("crystals_full")]
    public int CrystalsFull { get; init; }
}

/// <summary>Saves hold it by these names.</summary>
public sealed class PiggyBankState
{
    public int Crystals { get; set; }

    public OfferBundle? OfferBundle { get; set; }

    public bool WasWindowOpenOnUnlockedState { get; set; }

    public bool WasWindowOpenOnFullState { get; set; }
}

public enum PiggyBankProgressState
{
    BuyLocked = 0,
    BuyUnlocked = 1,
    Full = 2,
}

/// <summary>One filling.</summary>
/// <param name="CrystalsAdd">What the level was worth.</param>
public sealed record PiggyBankReplenishData(int CrystalsBeforeAdd, int CrystalsAdd, int CrystalsAfterAdd)
{
    public bool HasProgress => CrystalsBeforeAdd != CrystalsAfterAdd;
}
