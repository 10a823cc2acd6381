using Orvat.Framework.AppTime.Impl;
using Orvat.Framework.Cheats;

namespace Orvat.Framework.AppTime.Cheats;

/// <summary>Lets testers look into the clock.</summary>
public sealed class AppTimeCheatsPart(ICheats cheats) : BaseCheatsPartGeneric<AppTimeModule>(cheats)
{
    private const string Tag = "[AppTime Cheats]";

    public CheatItem InitTime() => Item("Init Time", () => Module.InitTime());

    public CheatItem LogSystemUptime() =>
        Item("Log System Uptime", () => Module.RequestSystemUptime(uptime => Log.Info($"{Tag} System Uptime = '{uptime}'")));

    public CheatItem LogNetworkTime() =>
        Item("Log Network Time", () => Module.RequestNetworkTime(time => Log.Info($"{Tag} Network Time = '{time}'")));

    public CheatItem LogLocalTime() =>
        Item("Log Local Time", () => Module.RequestLocalTime(time => Log.Info($"{Tag} : Local Time = '{time}'")));

    private CheatItem Item(string name, Action action) => new()
    {
        Name = name,
        Path = "AppTime",
        StretchingType = StretchingType.Horizontal,
        ClassInstance = this,
        Action = action,
    };
}
