namespace Orvat.Framework.Build;

/// <summary>The servers that a build talks to.</summary>
public enum RemoteEnvironment
{
    staging = 0,
    development = 1,
    production = 2,
}
