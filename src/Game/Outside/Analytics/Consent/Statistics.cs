using Orvat.Framework;
using Orvat.Framework.Settings;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Settings.Data;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Whom the owner of this build wants to hear how it is played, if anybody, and whether the player allows it.</summary>
public sealed class Statistics
{
    private readonly SettingsData _settings;
    private readonly SignalBus _signalBus;

    public Statistics(RemoteConfig remoteConfig, SettingsData settings, SignalBus signalBus)
    {
        (_settings, _signalBus) = (settings, signalBus);
        IsOwn = File.Exists(OwnCollectorPath);
        var config = IsOwn ? ReadOwn() : remoteConfig.OrvatAnalyticsEnable == true ? remoteConfig.OrvatAnalyticsConfig : null;
        if (config is { AnalyticsAddress.Length: > 0 } && SafeAddress.IsSafe(config.AnalyticsAddress, "#Analytics#"))
            Collector = config;
        if (!IsAllowed)
            Forget();
    }

    public event Action? AnswerChanged;

    /// <summary>Whoever writes an address into this file, and a key below it, wants to be told.</summary>
    public static string OwnCollectorPath => Path.Combine(OrvatDataPath.PersistentDataPath, "analytics_collector");

    /// <summary>None in a game that tells nobody anything.</summary>
    public OrvatAnalyticsConfig? Collector { get; }

    public string Host => Collector is null ? "" : new Uri(Collector.AnalyticsAddress).Host;

    /// <summary>Whether the player has to be asked.</summary>
    public bool IsOpen => Collector is not null && !IsOwn && _settings.Statistics?.Host != Host;

    /// <summary>Whoever wrote the file has said yes, and can change their mind like everybody.</summary>
    public bool IsAllowed => Collector is not null && (_settings.Statistics is { } answer && answer.Host == Host ? answer.IsAllowed : IsOwn);

    private bool IsOwn { get; }

    public void Answer(bool isAllowed)
    {
        _settings.Statistics = new StatisticsSettings { Host = Host, IsAllowed = isAllowed };
        _signalBus.Fire(new SaveSettingsSignal());
        AnswerChanged?.Invoke();
        if (!isAllowed)
            Forget();
    }

    private static OrvatAnalyticsConfig ReadOwn()
    {
        var lines = File.ReadAllLines(OwnCollectorPath);
        return new OrvatAnalyticsConfig { AnalyticsAddress = lines.ElementAtOrDefault(0)?.Trim() ?? "", AnalyticsKey = lines.ElementAtOrDefault(1)?.Trim() ?? "" };
    }

    /// <summary>What still waited is nobody's business.</summary>
    private static void Forget()
    {
        try
        {
            if (Directory.Exists(OrvatAnalyticsConfig.UsualCachePath))
                Directory.Delete(OrvatAnalyticsConfig.UsualCachePath, recursive: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"#Analytics# What waited can't be deleted: {exception.Message}");
        }
    }
}
