using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Lets the parts of the settlement's scene find each other.</summary>
public sealed class SettlementInstaller : ContextInstaller
{
    [Authored] private LockedProgressPlate _lockedProgressPlate = null!;
    [Authored] private SettlementBuildingsController _buildingsController = null!;
    [Authored] private SettlementFlyingExperienceEffectHolder _flyingExperience = null!;
    [Authored] private SettlementDialogueUpgradeProcess _upgradeProcess = null!;
    [Authored] private ShowUpgradeWindowSettlementBuildingTapLogic _tapLogic = null!;
    [Authored] private SettlementBuildingPlatesController _platesController = null!;
    [Authored] private SettlementProgressBar _progressBar = null!;
    [Authored] private RewardsPackContainerView _rewardsPack = null!;
    [Authored] private OpenSettlementInfoWindow _infoWindow = null!;
    [Authored] private SettlementCharacters _characters = null!;
    [Authored] private HudController _hudController = null!;

    public override void InstallBindings()
    {
        Container.Bind<LockedProgressPlate>().ToInstance(_lockedProgressPlate);
        Container.Bind<ISettlementBuildingsController>().ToInstance(_buildingsController);
        Container.Bind<SettlementFlyingExperienceEffectHolder>().ToInstance(_flyingExperience);
        Container.Bind<ISettlementUpgradeProcess>().ToInstance(_upgradeProcess);
        Container.Bind<ISettlementBuildingTapLogic>().ToInstance(_tapLogic);
        Container.Bind<SettlementBuildingPlatesController>().ToInstance(_platesController);
        Container.Bind<SettlementProgressBar>().ToInstance(_progressBar);
        Container.Bind<RewardsPackContainerView>().ToInstance(_rewardsPack);
        Container.Bind<OpenSettlementInfoWindow>().ToInstance(_infoWindow);
        Container.Bind<SettlementCharacters>().ToInstance(_characters);
        Container.Bind<HudController>().ToInstance(_hudController);
        Container.Bind<Hud>().ToInstance(_hudController.Hud);
    }

    protected override void OnStart() => Container.Resolve<SettlementModule>().ShowSettlementResetLevelProgressWindowIfNeeded();
}
