/*
 * Chooses among four texts by whether there is a shared server, a collector, both or neither, and
 * fills in their hosts.
 */
using System.Globalization;
using Orvat.DeveVudodad.Nakama;
using Orvat.Framework;
using Orvat.Framework.Localization.Impl;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Says what leaves this computer, and for whom. The key of its own is that of a game that tells nobody anything.</summary>
public sealed class PrivacyText : LocalizationText
{
    [Inject(Optional = true)] private Statistics? _statistics = null;
    [Inject(Optional = true)] private INakamaRemoteConfig? _server = null;

    [Authored, LocalizationKey] private string _collectorKey = "";
    [Authored, LocalizationKey] private string _serverKey = "";
    [Authored, LocalizationKey] private string _serverAndCollectorKey = "";

    protected override void SetLocaleKeyOnAwake()
    {
        // Host is an empty string without a collector; null instead keeps it out of the choice and
        // the list below.
        var collector = _statistics is { Collector: not null } ? _statistics.Host : null;
        var server = _server?.IsServerShared() == true ? _server.Host : null;
        var key = (server, collector) switch
        {
            (null, null) => LocaleKey,
            (null, _) => _collectorKey,
            (_, null) => _serverKey,
            _ => _serverAndCollectorKey,
        };
        // Nulls drop out: with both, {0} is the server and {1} the collector, but a collector
        // alone is {0}. With neither, a placeholder in the text would make Format throw.
        string[] hosts = [.. new[] { server, collector }.OfType<string>()];
        UpdateLocaleKey(key, text => string.Format(CultureInfo.InvariantCulture, text, hosts));
    }
}
