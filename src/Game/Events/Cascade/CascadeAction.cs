using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Cascades.Impl;

/// <summary>Runs a cascade of the calendar. It remembers nothing itself, for the player's points have a place of their own in the save.</summary>
public sealed class CascadeAction : BaseLiveOpsAction, IDoublableLevelReward, ILiveOpsTutorial
{
    private readonly Cascade _cascade;
    private readonly CascadeResources? _resources;
    private readonly CascadeViewResources? _viewResources;
    private readonly bool _isNew;
    private bool _wasInfoShown;

    public CascadeAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, IAssets assets, CascadeResourcesProvider resources, Cascade cascade)
        : base(launchData, services)
    {
        _cascade = cascade;
        _isNew = string.IsNullOrEmpty(launchData.ActionBaseStateJson);
        _resources = resources.GetResources(ActionId);
        _viewResources = _resources is null ? null : assets.GetAsset(_resources.CascadeViewResourcesReference);
    }

    public override string AnalyticsShortName => "ca";

    public int LastLevelRewardAmount => _cascade.LastLevelRewardAmount;

    public bool IsTutorialDue => _cascade.IsTutorialDue;

    protected override bool NeedShowWindowOnFirstStart => true;

    public void ApplyLevelRewardDoublingBonus() => _cascade.ApplyLevelRewardDoublingBonus();

    public Task ShowTutorial() => _cascade.ShowTutorial();

    public override IAssetReference<SceneObject>? GetHudView() => _viewResources?.HudIcon;

    public override IAssetReference<SceneObject>? GetLevelStartDialogTemplate() => _viewResources?.LevelStartHudIcon;

    /// <summary>Explains the event at first. Whoever has taken all there is has finished it.</summary>
    public override async Task ShowWindowAsync(
        OfferWindowAnalyticsData analyticsData, bool needWaitForViewStackRelease, bool hidePreviousView, LayersId layersId)
    {
        _wasInfoShown = !NeedShowNewActionWindow;
        // Who has found the ladder needs nobody to point at it.
        if (_wasInfoShown)
            _cascade.SkipTutorial();
        await base.ShowWindowAsync(analyticsData, needWaitForViewStackRelease, hidePreviousView, layersId);
        if (_cascade.IsAllRewardsGiven)
            Finish();
    }

    public async Task ShowInfoWindowAsync(
        OfferWindowAnalyticsData analyticsData, bool needWaitForViewStackRelease, bool hidePreviousView, LayersId layersId)
    {
        if (_viewResources is not { } views)
            return;
        if (needWaitForViewStackRelease)
            await ViewStack.WaitForStackRelease();
        await ViewStack.ShowModalView(new ViewData(views.InfoWindow, layersId, new DataProvider(analyticsData)), hidePreviousView);
    }

    protected override IAssetReference<SceneObject>? GetWindow() => _wasInfoShown ? _viewResources?.Window : _viewResources?.InfoWindow;

    protected override string GetSaveSateJson() => "";

    protected override void OnStart()
    {
        _cascade.Reset(this, _resources, _isNew);
        // The game was closed before the window was.
        if (_cascade.IsAllRewardsGiven)
            Finish();
    }

    protected override void OnFinish() => _cascade.Complete();
}
