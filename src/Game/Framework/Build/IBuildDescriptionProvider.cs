namespace Orvat.Framework.Build;

public interface IBuildDescriptionProvider
{
    string Description { get; }

    RemoteEnvironment RemoteEnvironment { get; }

    string GetBuildNumberString();
}
