namespace Orvat.Framework.Build.Impl;

/// <summary>Lets every log say which build wrote it.</summary>
public sealed class BuildDescriptionLogger(IBuildDescriptionProvider buildDescriptionProvider) : IInitializable
{
    public void Initialize() => Log.Info($"#BuildDescriptionLogger# buildDescription: {buildDescriptionProvider.Description}");
}
