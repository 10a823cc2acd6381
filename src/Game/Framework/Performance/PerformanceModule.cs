using Orvat.Framework.Scenes.Impl;
using R3;

namespace Orvat.Framework.Performance.Impl;

public interface IPerformance : IModule;

/// <summary>From when on testers are warned; 0 for never.</summary>
public interface IPerformanceCheckConfig
{
    /// <summary>A frame's milliseconds.</summary>
    int WarningDelayMs { get; }

    /// <summary>The kilobytes of waste that are cleared away at a time.</summary>
    int GcCollectWarningKb { get; }
}

public sealed class PerformanceResourcesProvider : DataAsset
{
    public SceneObject FpsCounter { get; set; } = null!;

    /// <summary>For whoever watches for frames that take too long: these scenes may.</summary>
    public List<SceneData> FreezeMonitorIgnoredScenesData { get; set; } = [];
}

/// <summary>Shows how many frames a second the game makes.</summary>
public sealed class PerformanceModule(PerformanceResourcesProvider resources, IPerformanceCheckConfig limits, IInstantiator instantiator) : IPerformance, IDisposable
{
    private SceneObject? _counter;

    public ReactiveProperty<bool> IsFPSCounterEnabled { get; } = new(false);

    public void EnableFpsCounter()
    {
        _counter = instantiator.Create(resources.FpsCounter);
        _counter.KeepAcrossScenes();
        _counter.GetComponentInChildren<FpsCounter>()!.Limits = limits;
        IsFPSCounterEnabled.Value = true;
    }

    public void DisableFpsCounter()
    {
        Dispose();
        IsFPSCounterEnabled.Value = false;
    }

    public void Dispose()
    {
        _counter.OrNone()?.Destroy();
        _counter = null;
    }
}
