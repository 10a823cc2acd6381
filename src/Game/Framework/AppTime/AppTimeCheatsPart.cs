/*
 * Offers buttons that set the clock or write its readings to the log. Log Time asks IsTimeInited
 * before it reads the clock, while network time and Init Time report through callbacks once an
 * answer is there.
 */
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
        Button("AppTime", "Init Time", InitTime),
        Button("AppTime", "Log Time", () => Log.Info(Module.IsTimeInited ? $"{Tag} Time = '{Module.GetDateTime()}'" : $"{Tag} The clock isn't set yet")),
        Button("AppTime", "Log System Uptime", () => Log.Info($"{Tag} System Uptime = '{Device.Uptime}'")),
        Button("AppTime", "Log Network Time", () => Module.RequestNetworkTime(time => Log.Info($"{Tag} Network Time = '{time}'"))),
        Button("AppTime", "Log Local Time", () => Log.Info($"{Tag} : Local Time = '{Module.FindLocalTime()}'")),
    ];

    /// <summary>A server may take its time.</summary>
    private void InitTime()
    {
        // Subscribed before the call, so that a clock set at once within InitTime is reported too.
        Module.OnTimeInited += Tell;
        Module.InitTime();

        void Tell(DateTime time)
        {
            // Removes itself, so that later settings of the clock aren't logged for this press.
            Module.OnTimeInited -= Tell;
            Log.Info($"{Tag} The clock is set to '{time}'");
        }
    }
}
