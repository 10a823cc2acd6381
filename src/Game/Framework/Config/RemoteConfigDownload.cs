using System.Runtime.CompilerServices;
using Orvat.Framework;
using Orvat.Framework.Build;
using Orvat.Framework.Http;

namespace Orvat.HollinOfUsko.RemoteConfigs;

/// <summary>Asks the server what it changes in the configuration, as early as there is content, so that the start hardly waits for it.</summary>
public static class RemoteConfigDownload
{
    private static HttpRequest? _request;

    /// <summary>True as well where nobody is asked.</summary>
    public static bool IsDone => _request is not { Request.IsDone: false };

    /// <summary>Whom this start asked; empty if nobody.</summary>
    public static string Url { get; private set; } = "";

    /// <summary>A file of this name with another address replaces the build's.</summary>
    public static string UrlOverridePath => Path.Combine(OrvatDataPath.PersistentDataPath, "remote_config_url_override");

    public static void Begin()
    {
        Url = FindUrl();
        if (Url.Length == 0)
            return;
        _request = new HttpRequest(Url, HttpMethod.Get);
        _request.TrySend().Forget();
    }

    /// <summary>None if there is none, or if somebody took it.</summary>
    public static HttpRequest? Take() => Interlocked.Exchange(ref _request, null);

    private static string FindUrl()
    {
        try
        {
            if (File.Exists(UrlOverridePath))
                return File.ReadAllText(UrlOverridePath).Trim();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"#RemoteConfig# {exception.Message}");
        }
        return Engine.Assets.TryLoad<BuildDescription>(BuildDescription.PATH, out var build) ? build.GetRemoteConfigUrl(build.RemoteEnvironment) : "";
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        Take()?.Dispose();
        Url = "";
    });
}
