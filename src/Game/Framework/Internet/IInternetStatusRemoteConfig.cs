namespace Orvat.Framework;

public interface IInternetStatusRemoteConfig
{
    /// <summary>An address that answers "ok".</summary>
    string Url { get; }

    /// <summary>How many seconds it may take.</summary>
    int Timeout { get; }
}
