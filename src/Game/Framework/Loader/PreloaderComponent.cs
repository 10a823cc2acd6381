namespace Orvat.Framework.Loader.Impl;

/// <summary>Does its list of work with the services of its scene, and goes when all is done.</summary>
public sealed class PreloaderComponent : Component
{
    [Authored] private Preloader _preloader = new();

    [Inject] private Container _container = null!;

    protected override void OnStart() => Run().Forget();

    private async ValueTask Run()
    {
        var progress = new MainThreadProgress(_ => { });
        foreach (var process in _preloader.LoadingSequence)
        {
            _container.Inject(process);
            await process.Run(progress, CancellationToken.None);
        }
        SceneObject.Destroy();
    }
}
