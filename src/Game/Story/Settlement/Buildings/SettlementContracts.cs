using R3;

namespace Orvat.HollinOfUsko.Settlement;

/// <summary>A place for one building, which shows what stands there.</summary>
public interface IBuildingSlot : ISettlementBuildingId
{
    SceneObject SceneObject { get; }

    /// <summary>Whether there is more than the empty plot.</summary>
    bool IsBasementOrBuildingViewExist { get; }

    void SetBuildingViewColliderActivity(bool isActive);

    /// <summary>The plot becomes a building site before the player's eyes.</summary>
    Task ShowBasement();

    Task InitBasement();

    /// <summary>The building gets a new state before the player's eyes.</summary>
    Task ShowBuildingUpgrade(int stateId);

    Task InitDefaultView();

    Task InitBuilding(int stateId);
}

public interface ISettlementBuildingsController
{
    /// <summary>Opens a building site for each building that could be begun now.</summary>
    Task ShowNewBasements();

    Task ShowBuildingUpgrade(IUpgradeBuildingBalance upgradeBalance);

    /// <summary>What the upgrade is worth flies to the level's bar.</summary>
    Task ShowExperienceFlying(int buildingId);
}

/// <summary>Decides what a tap on a building does.</summary>
public interface ISettlementBuildingTapLogic
{
    void OnBuildingTap(int buildingId);

    /// <summary>Told of every tap, whatever comes of it.</summary>
    event Action<int>? OnBuildingClicked;
}

/// <summary>What happens from the moment an upgrade is paid until the next one can be chosen.</summary>
public interface ISettlementUpgradeProcess
{
    void StartUpgradeProcess(IUpgradeBuildingBalance upgradeBalance);

    ReadOnlyReactiveProperty<bool> IsUpgradeInProcess { get; }

    event Action<ISettlementBuilding>? OnNewUpgradeProcessStarted;
}

/// <summary>An effect of a building that changes.</summary>
public interface ISettlementBuildingUpgradeView
{
    /// <summary>Ends with the effect.</summary>
    Task Show();
}

/// <summary>Plays when its building comes.</summary>
public interface ISettlementBuildingAppearUpgradeView : ISettlementBuildingUpgradeView;

/// <summary>Plays before its building goes.</summary>
public interface ISettlementBuildingHideUpgradeView : ISettlementBuildingUpgradeView;
