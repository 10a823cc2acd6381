namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>An effect that is there from the moment it is shown.</summary>
public class BaseBuildingUpgradeView : Component, ISettlementBuildingUpgradeView
{
    public virtual Task Show()
    {
        SetActive(true);
        return Task.CompletedTask;
    }

    public void SetActive(bool active) => SceneObject.SetActive(active);
}

/// <summary>An effect that another component of the object plays.</summary>
public abstract class BaseComponentBuildingUpgradeView<T> : BaseBuildingUpgradeView where T : Component
{
    [Authored] private T? _value = null;
    [Authored] private float delayBeforeShow = 0;

    /// <summary>The one beside it if none is named.</summary>
    public T? Value
    {
        get
        {
            if ((_value ??= GetComponent<T>()) is null)
                Log.Error($"Value type : {typeof(T).Name} is null");
            return _value;
        }
    }

    protected ValueTask WaitBeforeShow() => delayBeforeShow > 0 ? Wait.Seconds(delayBeforeShow, cancellation: DestroyToken) : ValueTask.CompletedTask;
}
