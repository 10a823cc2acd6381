using Engine.Animation;
using Engine.Graphs;
using Orvat.DeveVudodad.City.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.City.Tasks;

/// <summary>Builds an object to its next level before the player's eyes, or all that wait for it. Acts on the city's layer.</summary>
public sealed class UpgradeCityObjectAction : ActionTask
{
    /// <summary>All that wait, where it is none.</summary>
    public CityObjectId? CityObjectId { get; init; }

    /// <summary>If false, the next tasks run meanwhile.</summary>
    public bool WaitAction { get; init; } = true;

    protected override void OnExecute()
    {
        var layer = RequireAgent<CityLayer>();
        Action? done = WaitAction ? () => EndAction() : null;
        if (CityObjectId is { } id)
            layer.UpgradeCityObjectToNextState((int)id, done);
        else
            layer.UpgradeReadyCityObjectsFromSave(done);
        if (!WaitAction)
            EndAction();
    }
}

/// <summary>Lets an object look as it did at some level, or will. Acts on the city's layer.</summary>
public sealed class UpgradeCityObjectInSpecifiedStateAction : FrameworkActionTask<CityModule>
{
    [Inject] private CityModule _cityModule = null!;

    public CityObjectId CityObjectId { get; init; }

    public int CityObjectLevel { get; init; }

    /// <summary>If false, the next tasks run meanwhile.</summary>
    public bool WaitAction { get; init; } = true;

    protected override void OnExecute()
    {
        _cityModule.SetUpgradableCityObjectLevel((int)CityObjectId, CityObjectLevel);
        RequireAgent<CityLayer>().UpgradeCityObjectInCurrentState((int)CityObjectId, () => EndAction());
        if (!WaitAction)
            EndAction();
    }
}

/// <summary>Takes an object away, as the story has it from now on. Acts on the city's layer.</summary>
public sealed class RemoveCityObjectAction : ActionTask
{
    public CityObjectId CityObjectId { get; init; }

    protected override void OnExecute()
    {
        RequireAgent<CityLayer>().RemoveCityObject((int)CityObjectId);
        EndAction();
    }
}

/// <summary>Puts an object back to its first look. Acts on the city's layer.</summary>
public sealed class SetCityObjectToDefaultState : ActionTask
{
    public CityObjectId CityObjectId { get; init; }

    protected override void OnExecute()
    {
        RequireAgent<CityLayer>().SetCityObjectToDefaultState((int)CityObjectId);
        EndAction();
    }
}

/// <summary>Hands something in the city on to other tasks. Acts on the city's layer.</summary>
public sealed class GetCityObject : ActionTask
{
    public CityObjectId CityObjectId { get; init; }

    public TaskParameter<SceneObject> SaveAs { get; init; } = new();

    protected override void OnExecute()
    {
        SaveAs.Set(Blackboard, RequireAgent<CityLayer>().GetCityObjectById((int)CityObjectId));
        EndAction();
    }
}

/// <summary>Lets a figure, itself or below an object, do something. Acts on the object.</summary>
public sealed class SkeletalAnimationActionTask : ActionTask
{
    public string Animation { get; init; } = "";

    public bool Loop { get; init; }

    protected override void OnExecute()
    {
        if (Agent!.GetComponentInChildren<ISkeletonHolder>() is { } figure)
            figure.Skeleton.Play(Animation, Loop);
        else
            Log.Error($"There is no figure in {Agent} to play {Animation}");
        EndAction();
    }
}
