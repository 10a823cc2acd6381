using Orvat.Framework.Build;

namespace ContentBuilder;

/// <summary>What the game says about its build. A build server tells it by its environment; any other build is described by the file alone, with its version for "{version}".</summary>
internal sealed class BuildDescriptionJob(SourceFile source) : BuildJob(source.RelativePath, [source])
{
    protected override string Settings =>
        string.Join('\n', [Device.ApplicationVersion, .. new[] { BuildEnv.BUILD_DESCRIPTION, BuildEnv.REMOTE_CONFIG_ENV }.Select(Environment.GetEnvironmentVariable)]);

    public static bool IsMeant(SourceFile source) => source.RelativePath == "BuildDescription.xml";

    public override IReadOnlyList<ContentEntry> Run(string output)
    {
        var source = Sources[0];
        var description = ReadXml(source);
        var text = BuildEnv.HasVariable(BuildEnv.BUILD_DESCRIPTION) ? Environment.GetEnvironmentVariable(BuildEnv.BUILD_DESCRIPTION) : (string?)description.Attribute("description");
        description.SetAttributeValue("description", text?.Replace("{version}", Device.ApplicationVersion, StringComparison.Ordinal));
        if (BuildEnv.HasVariable(BuildEnv.REMOTE_CONFIG_ENV))
            description.SetAttributeValue("remoteEnvironment", BuildEnv.GetEnum<RemoteEnvironment>(BuildEnv.REMOTE_CONFIG_ENV));
        description.Save(Path.Combine(output, source.RelativePath));
        var (kind, details) = SourceFolder.Describe(source.Path);
        return [new ContentEntry(source.Id, kind, source.RelativePath, source.Name, details)];
    }
}
