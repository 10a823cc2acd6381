using Orvat.Framework.Loader;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Brings a part of the first screen to life, which was there before the services that it needs.</summary>
public sealed class ShowScreenPart : LoaderProcess
{
    [Authored] private SceneObject _part = null!;

    /// <summary>Gives way to it.</summary>
    [Authored] private SceneObject? _replaced = null;

    [Inject] private Container _container = null!;

    public override string NameAnalytics => "ShowScreenPart";

    public override string AdditionalInfoAnalytics => _part.Name;

    public override string Label => "";

    public override ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        _container.InjectTree(_part);
        _replaced?.SetActive(false);
        _part.SetActive(true);
        return ValueTask.FromResult<Container?>(null);
    }
}
