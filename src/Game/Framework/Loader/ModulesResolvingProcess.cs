namespace Orvat.Framework.Loader.Impl;

/// <summary>
/// Makes all modules of a container and starts its services. Scene contexts do that by themselves: the two never belong together.
/// </summary>
[Obsolete("Contexts of scenes start their services themselves")]
public sealed class ModulesResolvingProcess : IProcessWithLabel
{
    /// <summary>A localization key.</summary>
    [Authored] private string _label = "";

    [Inject] private Container _container = null!;

    public string Label => _label;

    public ValueTask Run(IProgress<float> progress, CancellationToken cancel)
    {
        foreach (var contract in _container.Contracts.ToArray())
            if (contract is { IsClass: true, IsAbstract: false } && contract.IsAssignableTo(typeof(IModule)))
                _container.Resolve(contract);
        foreach (var kernel in _container.ResolveAll<IKernel>())
            if (!kernel.IsInitiated)
                kernel.Initialize();
        _container.Resolve<IInjector>();
        progress.Report(1);
        return ValueTask.CompletedTask;
    }
}
