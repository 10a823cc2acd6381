namespace Orvat.Framework.Build;

/// <summary>What a build tells about itself.</summary>
public sealed class BuildDescription : DataAsset
{
    /// <summary>The file that a build writes.</summary>
    public const string FULL_PATH = "content/BuildDescription.xml";

    /// <summary>The asset's id.</summary>
    public const string PATH = "BuildDescription";

    public RemoteEnvironment RemoteEnvironment { get; set; }

    /// <summary>Where the server says what it changes in the configuration, with "{environment}" for its part; empty without a server.</summary>
    public string RemoteConfigUrl { get; set; } = "";

    /// <summary>The game's page in a store, where players rate it; empty without one.</summary>
    public string StorePage { get; set; } = "";

    /// <summary>Pieces between underscores; the last one is the build's number.</summary>
    public string Description { get; set; } = "";

    public string GetRemoteConfigUrl(RemoteEnvironment environment) => RemoteConfigUrl.Replace("{environment}", environment switch
    {
        RemoteEnvironment.development => "dev",
        RemoteEnvironment.staging => "stage",
        _ => "prod",
    });
}
