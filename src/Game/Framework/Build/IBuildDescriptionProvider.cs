namespace Orvat.Framework.Build;

public interface IBuildDescriptionProvider
{
    string Description { get; }

    RemoteEnvironment RemoteEnvironment { get; }

    /// <summary>The game's page in a store; empty without one.</summary>
    string StorePage { get; }

    string GetBuildNumberString();
}

/// <summary>The servers that a build talks to.</summary>
public enum RemoteEnvironment
{
    staging = 0,
    development = 1,
    production = 2,
}
