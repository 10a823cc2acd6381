using Orvat.Framework;
using Orvat.Framework.Cheats;
using Orvat.Framework.Gui;
using Orvat.Framework.Rest;
using Orvat.Framework.Settings;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Settings.Data;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>A server that stands in for the build's on this computer.</summary>
public static class ServerAddress
{
    public const string Tag = "#Server#";

    public static NakamaRemoteConfig Apply(ServerSettings? chosen, NakamaRemoteConfig config)
    {
        if (chosen is not { Address.Length: > 0 } || !SafeAddress.IsSafe(chosen.Address, Tag))
            return config;
        var (address, applied) = (new Uri(chosen.Address), config.Clone());
        (applied.Scheme, applied.Host, applied.Port) = (address.Scheme, address.Host, address.Port);
        if (chosen.Key.Length > 0)
            applied.DefaultKey = chosen.Key;
        return applied;
    }
}

/// <summary>Lets testers play on another server.</summary>
public sealed class ServerCheatsPart(INakamaRemoteConfig remoteConfig, INakamaSession session, SettingsData settings, SignalBus signalBus) : BaseCheatsPart
{
    private const string Path = "Tech/Server";

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button(Path, remoteConfig.IsServerShared() ? $"{remoteConfig.Scheme}://{remoteConfig.Host}:{remoteConfig.Port}" : "The game's own server", () => { }),
        Field<string>(Path, "Key", key => GetSettings().Key = key),
        Field<string>(Path, "Other address (running contests go on in other groups)", address => UseAddress(address.Trim()).Forget()),
        Button(Path, "The build's server again", () => Use("")),
    ];

    private ServerSettings GetSettings() => settings.Server ??= new ServerSettings();

    /// <summary>Only a server that answers is kept.</summary>
    private async Task UseAddress(string address)
    {
        if (!SafeAddress.IsSafe(address, ServerAddress.Tag))
            return;
        var log = new RequestLogger(System.IO.Path.Combine(OrvatDataPath.PersistentDataPath, "logs"));
        try
        {
            var answer = await new RestClient(address.TrimEnd('/')).ExecuteTaskAsync(new RestRequest("/healthcheck", Method.GET));
            log.WriteLine($"{address}: {answer.StatusCode}");
        }
        catch (WebTransferException exception)
        {
            log.WriteLine($"{address}: {exception.Message}");
            Log.Warning($"{ServerAddress.Tag} {address} doesn't answer: {exception.Message}");
            ModuleCheats.HideCheatsPanel();
            ModuleSettingWindow.Show($"{address} doesn't answer", [new("Try again", () => UseAddress(address).Forget()), new("Leave it", () => { })]);
            return;
        }
        Use(address);
    }

    /// <summary>A login opens nothing elsewhere; who plays stays the same.</summary>
    private void Use(string address)
    {
        GetSettings().Address = address;
        signalBus.Fire(new SaveSettingsSignal());
        session.Clear();
        Scenes.Load(0);
    }
}
