using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <inheritdoc cref="ISettlement"/>
public sealed class SettlementModule : ISettlement, IInitializable, IDisposable
{
    private const string RefundSource = "settlement_upd";

    private readonly ReactiveProperty<bool> _isShowingBuildingIdEnabled = new(false);
    private readonly ISaveStateProvider _saveStateProvider;
    private readonly SettlementResourcesProvider _resources;
    private readonly ITokens _tokens;
    private readonly IGui _gui;
    private readonly IScenes _scenes;
    private readonly IStoryPointEvents _storyPointEvents;
    private readonly ILevelsChart _levelsChart;
    private readonly CityModule _city;

    private bool _isTutorialTouchExpected;

    public SettlementModule(
        ISaveStateProvider saveStateProvider, ISettlementBalancePart balance, SettlementResourcesProvider resources, ITokens tokens, IGui gui, IScenes scenes,
        IStoryPointEvents storyPointEvents, ILevelsChart levelsChart, CityModule city)
    {
        _saveStateProvider = saveStateProvider;
        _resources = resources;
        _tokens = tokens;
        _gui = gui;
        _scenes = scenes;
        _storyPointEvents = storyPointEvents;
        _levelsChart = levelsChart;
        _city = city;
        if (IsTriggerLevelCompleted)
            WasTutorialOpenSceneShown = true;
        UpdateSettlementAreaVisibility();
        State = new SettlementState(saveStateProvider, balance);
    }

    public event Action<int>? OnSettlementLevelComplete;

    /// <summary>An upgrade is built, looked at and talked about.</summary>
    public event Action<ISettlementBuilding>? OnNewUpgradeProcessCompleted;

    public event Action? OnSettlementTouchEvent;

    public SettlementState State { get; }

    public int CurrentSettlementLevel => State.CurrentSettlementLevel;

    public string DisplayedSettlementLevel => State.DisplayedSettlementLevel;

    /// <summary>What the last one to open the settlement said about it.</summary>
    public IDataProvider? SettlementProvidedData { get; private set; }

    /// <summary>The interface's layer for what floats over the buildings.</summary>
    public int BuildingPlatesLayer { get; private set; } = -1;

    /// <summary>For testers.</summary>
    public ReactiveProperty<bool> IsShowingBuildingIdEnabled => _isShowingBuildingIdEnabled;

    public int PriceTokenId => _resources.PriceTokenId;

    /// <summary>Whether the player has come far enough to go there.</summary>
    public bool IsTriggerLevelCompleted => _resources.TriggerLevel < _levelsChart.MainGameStage.CurrentValue;

    public bool WasTutorialOpenSceneShown
    {
        get => _saveStateProvider.SettlementSave.WasTutorialOpenSceneShown;
        set => _saveStateProvider.SettlementSave.WasTutorialOpenSceneShown = value;
    }

    public bool IsAbleToUpgradeAnyBuilding =>
        State.CurrentAvailableBuildings.Exists(upgrade => !upgrade.IsEndProgressBuilding && IsEnoughResourcesToUpgradeBuilding(upgrade));

    public bool IsNeedToRefundTokens => State.TokensToRefund > 0;

    public int GloryPointsToNextLevel => State.CurrentUnfinishedBuildings.Sum(upgrade => upgrade.ProgressValue);

    public void Initialize()
    {
        State.Initialize();
        BuildingPlatesLayer = _gui.ObtainNewLayerId();
    }

    public void Dispose()
    {
        if (BuildingPlatesLayer >= 0)
            _gui.FreeLayerId(BuildingPlatesLayer);
    }

    public void SetTutorialTouchAsExpected() => _isTutorialTouchExpected = true;

    public void UpdateSettlementAreaVisibility()
    {
        if (WasTutorialOpenSceneShown)
            _city.AddAreaToShown(_resources.SettlementAreaId);
    }

    /// <summary>Does nothing while another scene comes, or while the story is being told.</summary>
    public void OpenSettlement(IDataProvider? dataProvider)
    {
        if (_scenes.IsLoading || (_storyPointEvents.HasStoryTheSay && !_isTutorialTouchExpected))
            return;
        SettlementProvidedData = dataProvider;
        OnCityObjectSettlementTouch();
        _scenes.TryLoadScene(_resources.SettlementLoadData).Forget();
    }

    public void OnCityObjectSettlementTouch()
    {
        _isTutorialTouchExpected = false;
        OnSettlementTouchEvent?.Invoke();
    }

    public bool TryUpdateLevelState()
    {
        if (!State.TryUpdateLevelState())
            return false;
        OnSettlementLevelComplete?.Invoke(CurrentSettlementLevel);
        return true;
    }

    public void UpdateBuildingLevel(IUpgradeBuildingBalance upgrade) => State.CompleteBuildingUpgrade(upgrade);

    public void InvokeOnNewUpgradeProcessCompleted(ISettlementBuilding upgrade) => OnNewUpgradeProcessCompleted?.Invoke(upgrade);

    public bool IsEnoughResourcesToUpgradeBuilding(IUpgradeBuildingBalance? upgrade) =>
        upgrade is not null && _tokens.GetTokenById(PriceTokenId) is { } token && token.Amount.CurrentValue >= upgrade.Price;

    public bool IsEnoughResourcesToUpgradeBuilding(int buildingId) => IsEnoughResourcesToUpgradeBuilding(State.GetAvailableBuildingsForUpgrade(buildingId));

    public bool IsAbleToUpgradeBuilding(int buildingId, [NotNullWhen(true)] out IUpgradeBuildingBalance? upgrade) =>
        State.IsAbleToUpgradeBuilding(buildingId, out upgrade);

    public ISettlementBuilding GetActualBuildingData(int buildingId) => State.GetBuildingData(buildingId);

    public void ShowSettlementResetLevelProgressWindowIfNeeded()
    {
        if (IsNeedToRefundTokens)
            _storyPointEvents.AddStoryPointEvent(new ShowSettlementResetLevelProgressWindowEvent(), true);
    }

    /// <param name="origin">Where the coins come from.</param>
    public void RefundTokens(Transform? origin)
    {
        if (!IsNeedToRefundTokens)
            return;
        RefundToken(State.TokensToRefund, new DataProvider(origin));
        State.ResetRefundTokens();
    }

    public void RefundToken(int amount, IDataProvider? dataProvider) =>
        _tokens.CarryOut(_tokens.CreateTransaction(PriceTokenId, amount, RefundSource), dataProvider);

    public void ResetLevelProgress() => State.ResetLevelProgress();

    public void ResetSettlementProgress() => State.ResetSettlementProgress();

    /// <summary>For testers: the level is completed without its buildings.</summary>
    public void IncreaseSettlementLevel()
    {
        State.ForceLevelUp();
        OnSettlementLevelComplete?.Invoke(CurrentSettlementLevel);
    }

    /// <summary>For testers: the last step is left for them to pay.</summary>
    public void UpgradeAllExceptOneCurrentLevelBuildings()
    {
        foreach (var upgrade in State.CurrentUnfinishedBuildings.SkipLast(1))
            State.CompleteBuildingUpgrade(upgrade);
        State.CheatsAffectSettlementProgress();
    }
}
