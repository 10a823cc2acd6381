using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Nobody has built anything yet, and the player is free to begin.</summary>
public sealed class IsSettlementUntouched : FrameworkConditionTask<SettlementModule>
{
    [Inject] private SettlementModule _settlement = null!;
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private IViewStack _viewStack = null!;

    protected override bool OnCheck() =>
        _settlement.CurrentSettlementLevel == 0 && _settlement.State.CurrentSettlementLevelProgress == 0 && !_cutScenes.IsPlaying && _viewStack.CurrentGuiItem.CurrentValue is null;
}

/// <summary>True once after each tap on a building.</summary>
public sealed class CheckBuildingClick : FrameworkConditionTask<ISettlementBuildingTapLogic>
{
    [Inject] private ISettlementBuildingTapLogic _tapLogic = null!;

    private bool _isClicked;

    protected override void OnEnable() => _tapLogic.OnBuildingClicked += OnBuildingClicked;

    protected override void OnDisable() => _tapLogic.OnBuildingClicked -= OnBuildingClicked;

    protected override bool OnCheck()
    {
        var isClicked = _isClicked;
        _isClicked = false;
        return isClicked;
    }

    private void OnBuildingClicked(int buildingId) => _isClicked = true;
}

/// <summary>Offers fewer buildings than the balance allows. Acts on the prices, of which it finds the first.</summary>
public sealed class SetupCustomMaxBuildingsCount : FrameworkActionTask<SettlementModule>
{
    [Inject] private SettlementModule _settlement = null!;

    public int MaxCount { get; init; } = 1;

    public TaskParameter<SceneObject> FirstPlate { get; init; } = new();

    protected override void OnExecute()
    {
        var plates = RequireAgent<SettlementBuildingPlatesController>();
        plates.HidePlates();
        _settlement.State.SetupCustomMaxBuildingsCount(MaxCount);
        plates.ShowPlates();
        FirstPlate.Set(Blackboard, plates.GetFirstActivePlate()?.SceneObject);
        EndAction();
    }
}

public sealed class ResetCustomMaxBuildingsCount : FrameworkActionTask<SettlementModule>
{
    [Inject] private SettlementModule _settlement = null!;

    protected override void OnExecute()
    {
        _settlement.State.ResetCustomMaxBuildingsCount();
        RequireAgent<SettlementBuildingPlatesController>().Refresh();
        EndAction();
    }
}
