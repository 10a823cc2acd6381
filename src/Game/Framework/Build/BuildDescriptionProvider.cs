namespace Orvat.Framework.Build.Impl;

/// <summary>Reads the build's description when it is first needed. A build without one counts as staging, never as production.</summary>
public sealed class BuildDescriptionProvider : IBuildDescriptionProvider, IDisposable
{
    private BuildDescription? _buildDescriptionData;

    public BuildDescription? Data =>
        _buildDescriptionData ??= Engine.Assets.TryLoad<BuildDescription>(BuildDescription.PATH, out var found) ? found : null;

    public string Description => Data?.Description ?? "";

    public RemoteEnvironment RemoteEnvironment => Data?.RemoteEnvironment ?? RemoteEnvironment.staging;

    public string StorePage => Data?.StorePage ?? "";

    public string GetBuildNumberString() => Description[(Description.LastIndexOf('_') + 1)..];

    public void Dispose() => _buildDescriptionData = null;
}
