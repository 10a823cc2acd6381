using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Nobody has built anything yet, nor been shown how: a lesson that was remembered doesn't come again, whatever the player made of it.</summary>
public sealed class IsSettlementUntouched : FrameworkConditionTask<SettlementModule>
{
    [Inject] private SettlementModule _settlement = null!;
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ICutScenesSavesPart _saves = null!;

    public string Lesson { get; init; } = "";

    /// <summary>Whether the player must be free to begin.</summary>
    public bool IsFree { get; init; }

    protected override bool OnCheck() =>
        _settlement.CurrentSettlementLevel == 0 && _settlement.State.CurrentSettlementLevelProgress == 0 && !_saves.WasCutSceneShown(Lesson)
        && (!IsFree || (!_cutScenes.IsPlaying && _viewStack.CurrentGuiItem.CurrentValue is null));
}

/// <summary>True once after each tap on a building.</summary>
public sealed class CheckBuildingClick : FrameworkConditionTask<ISettlementBuildingTapLogic>
{
    [Inject] private ISettlementBuildingTapLogic _tapLogic = null!;

    private bool _isClicked;

    protected override void OnEnable()
    {
        _isClicked = false;
        _tapLogic.OnBuildingClicked += OnBuildingClicked;
    }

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
        _settlement.State.SetupCustomMaxBuildingsCount(MaxCount);
        FirstPlate.Set(Blackboard, RequireAgent<SettlementBuildingPlatesController>().GetFirstActivePlate()?.SceneObject);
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

/// <summary>Brings what can be built into view. Acts on the camera.</summary>
public sealed class ShowSettlementOffers : ActionTask
{
    protected override void OnExecute() => Show().Forget();

    private async ValueTask Show()
    {
        await RequireAgent<SettlementCamera>().ShowOffers();
        EndAction();
    }
}

/// <summary>Shows the prices, or keeps them away whatever goes on. Acts on them.</summary>
public sealed class SettlementBuildingsPlatesControl : ActionTask
{
    public bool Show { get; init; } = true;

    protected override void OnExecute()
    {
        var plates = RequireAgent<SettlementBuildingPlatesController>();
        plates.Enabled = true;
        plates.HidePlates();
        if (Show)
            plates.ShowPlates();
        else
            plates.Enabled = false;
        EndAction();
    }
}

/// <summary>Lets all buildings take taps, or none. Acts on them.</summary>
public sealed class SetBuildingsCollidersActivityActionTask : ActionTask
{
    public bool IsActive { get; init; } = true;

    protected override void OnExecute()
    {
        RequireAgent<SettlementBuildingsController>().SetActivityForAllBuildingsSlotsColliders(IsActive);
        EndAction();
    }
}
