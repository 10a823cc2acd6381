using Orvat.Framework.AppTime.Impl;
using Orvat.Framework.Cheats;

namespace Orvat.Framework.AppTime.Cheats;

/// <summary>Lets testers look into the clock.</summary>
public sealed class AppTimeCheatsPart : BaseCheatsPartGeneric<AppTimeModule>
{
    private const string Tag = "[AppTime Cheats]";

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button("AppTime", "Init Time", () => Module.InitTime()),
        Button("AppTime", "Log System Uptime", () => Log.Info($"{Tag} System Uptime = '{Device.Uptime}'")),
        Button("AppTime", "Log Network Time", () => Module.RequestNetworkTime(time => Log.Info($"{Tag} Network Time = '{time}'"))),
        Button("AppTime", "Log Local Time", () => Log.Info($"{Tag} : Local Time = '{Module.FindLocalTime()}'")),
    ];
}
