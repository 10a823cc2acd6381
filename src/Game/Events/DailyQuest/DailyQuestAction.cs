using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>
/// The small tasks of a day, or of a weekend. When time runs out and a chest waits to be opened, the window opens once more, and what the player leaves there is
/// taken for them.
/// </summary>
public sealed class DailyQuestAction : BaseLiveOpsAction, ILiveOpsTutorial
{
    public const string ACTION_TYPE_STRING = "daily_quest";

    private readonly DailyQuestsModel _model;
    private readonly ISaveStateProvider _saveStateProvider;
    private readonly ICutScenes _cutScenes;
    private readonly IAssets _assets;
    private readonly LeftRewards _leftRewards;
    private readonly DailyQuestResources? _resources;
    private readonly DailyQuestViewResources? _viewResources;
    private readonly bool _isNew;
    private bool _isWindowOpen;
    private bool _isLastChance;
    private bool _isFinishPending;

    public DailyQuestAction(
        LiveOpsActionLaunchData launchData, LiveOpsActionServices services, IAssets assets, DailyQuestResourcesProvider resources, DailyQuestsModel model,
        ISaveStateProvider saveStateProvider, ICutScenes cutScenes, LeftRewards leftRewards) : base(launchData, services)
    {
        (_model, _saveStateProvider, _cutScenes, _assets, _leftRewards) = (model, saveStateProvider, cutScenes, assets, leftRewards);
        _isNew = launchData.ActionBaseStateJson.Length == 0;
        _resources = resources.GetResources(ActionId);
        _viewResources = _resources is null ? null : assets.GetAsset(_resources.ViewResources);
    }

    public override string AnalyticsShortName => "dq";

    public bool IsTutorialDue => !IsFinished && !_saveStateProvider.DailyQuestsSave.WasTutorialShowed(ActionId);

    public string GetAnalyticsType() => ActionId switch
    {
        "daily_quest_weekday" => "weekday",
        "daily_quest_weekend" => "weekend",
        _ => "unknown",
    };

    public DailyQuestActionAnalytics GetAnalytics() => new(GetAnalyticsType(), GetCalendarActionName());

    public override IAssetReference<SceneObject>? GetHudView() => _viewResources?.HudIcon;

    public override IAssetReference<SceneObject>? GetLevelStartDialogTemplate() => _viewResources?.LevelStartHudIcon;

    public async Task ShowTutorial()
    {
        // However the lesson ends.
        BeginProgress();
        if (_resources?.Tutorial is { AssetId.Length: > 0 } tutorial)
            await _cutScenes.PlayCutscene(new CutsceneDataStruct { Cutscene = _assets.GetAsset(tutorial), NeedLeaveHud = true });
    }

    public override void OnTimerFinished()
    {
        if (_isLastChance)
            return;
        BeginLastChance();
        base.OnTimerFinished();
    }

    public override bool HasPendingFinishAfterExtraShow => _isFinishPending;

    public override bool TryCompletePendingFinishAfterExtraShow()
    {
        if (!_isFinishPending)
            return false;
        _isFinishPending = false;
        Finish();
        return true;
    }

    public override async Task ShowWindowAsync(
        OfferWindowAnalyticsData analyticsData, bool needWaitForViewStackRelease, bool hidePreviousView, LayersId layersId)
    {
        // Whoever has found the list needs nobody to point at it.
        BeginProgress();
        if (_isLastChance)
            NeedExtraShowWindow = false;
        _isWindowOpen = true;
        try
        {
            await base.ShowWindowAsync(analyticsData, needWaitForViewStackRelease, hidePreviousView, layersId);
        }
        finally
        {
            _isWindowOpen = false;
        }
        if (_isLastChance || IsTimerFinished)
        {
            var taken = _model.CollectAllAvailableStepsWithMergedTransactions();
            if (taken.Count > 0 && _viewResources is not null)
            {
                await Purchases.ShowCustomPurchaseConfirmWindow(
                    [.. taken], _viewResources.AutoCollectWindow, hidePreviousView, new DataProvider(this, analyticsData, GetAnalytics()));
            }
            // Time may have run out in the window itself, which need not open again.
            (_isLastChance, NeedExtraShowWindow, _isFinishPending) = (false, false, true);
            FinishNextFrame().Forget();
        }
        else if (_model.IsAllStepsCollected())
        {
            Finish();
        }
    }

    protected override IAssetReference<SceneObject>? GetWindow() => _viewResources?.Window;

    protected override string GetSaveSateJson() => "";

    protected override void OnStart()
    {
        // Whoever knows the list of a day needs no lesson for that of a weekend.
        if (_saveStateProvider.DailyQuestsSave.WasAnyTutorialShowed)
            _saveStateProvider.DailyQuestsSave.SetTutorialShowed(ActionId);
        // A quest that never had its end has left its tasks behind.
        if (_isNew && _saveStateProvider.DailyQuestsSave.IsDailyQuestLaunched())
        {
            _model.Initialize(this);
            EndTasks();
        }
        _model.Initialize(this);
        if (_model.GetTasks().Count == 0 || _model.IsAllStepsCollected())
            Finish();
        else if (IsTimerFinished)
            BeginLastChance();
    }

    /// <summary>Whatever no window could take is paid all the same.</summary>
    protected override void OnFinish() => EndTasks();

    /// <summary>What is done counts once the player knows of the tasks.</summary>
    private void BeginProgress()
    {
        _saveStateProvider.DailyQuestsSave.SetTutorialShowed(ActionId);
        _model.AllowProgress();
    }

    private void EndTasks()
    {
        _leftRewards.Add(_model.CollectAllAvailableStepsWithMergedTransactions().Select(paid => new TokenAmountById(paid.TokenId, paid.Value)), ActionId);
        _model.ClearActionState();
    }

    /// <summary>The window opens once more, whatever waits there.</summary>
    public void BeginLastChanceFlow() => (_isLastChance, NeedFinishByTimer, NeedExtraShowWindow) = (true, false, true);

    private void BeginLastChance()
    {
        // A single task brings nothing any more when the others of its chest aren't done.
        if (_model.HasCompletedStep)
        {
            BeginLastChanceFlow();
            return;
        }
        // Whoever is looking at the tasks does so until the window is closed, which ends the quest.
        NeedFinishByTimer = !_isWindowOpen;
        NeedExtraShowWindow = false;
    }

    private async Task FinishNextFrame()
    {
        await Wait.NextUpdate();
        TryCompletePendingFinishAfterExtraShow();
    }
}

/// <summary>Tells the quest's windows which one it is.</summary>
public sealed record DailyQuestActionAnalytics(string Type, string ActionName);
