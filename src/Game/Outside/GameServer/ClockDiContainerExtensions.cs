/*
 * Chooses the clock that the game's container hands out, and gives testers a panel to move the
 * server's one. BindClock takes the device's clock when server time is switched off or the server
 * isn't shared, otherwise the server's clock along with its cheats. The panel's labels are fixed
 * when Entries runs, so each shift and the reset rebuild the view after they changed the clock.
 */
using System.Globalization;
using Orvat.DeveVudodad.Nakama.Impl;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.GameClock;

namespace Orvat.DeveVudodad.Nakama;

public static class ClockDiContainerExtensions
{
    private const string Tag = $"#{nameof(ClockDiContainerExtensions)}# - ";

    /// <summary>A server of others knows the time. The game's own one only has this computer's.</summary>
    public static void BindClock(this Container container, bool isServerTimeDisabled)
    {
        if (isServerTimeDisabled)
            Log.Info($"{Tag}Server time is switched off (the default, the remote config can turn it on), so the game reads the time from the device and any change of the device clock moves it.");
        // The flag is tested first, so INakamaRemoteConfig is resolved, and has to be bound by
        // then, only when server time is on.
        if (isServerTimeDisabled || !container.Resolve<INakamaRemoteConfig>().IsServerShared())
        {
            container.BindAll<SystemClock>();
            return;
        }
        Log.Info($"{Tag}The game takes the time from the server.");
        container.BindAll<ServerClock>();
        container.BindCheatsPart<ClockCheatsPart>();
    }
}

/// <summary>Lets testers see the server's time, and move it.</summary>
public sealed class ClockCheatsPart : BaseCheatsPartGeneric<ServerClock>
{
    private const string Category = "Clock";

    [CheatsGroup(Category, ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button("", $"UTC now: {Module.UtcNow:yyyy-MM-dd HH:mm:ss}", () => { }),
        Button("", $"Привязано к серверу: {Module.IsSynchronized}", () => { }),
        Button("", $"Смещение читом: {Module.DebugOffset}", () => { }),
        Button("", "+1 час", () => Shift(1)),
        Button("", "+1 день", () => Shift(24)),
        Field<string>("", "Сдвинуть на N часов (можно с минусом)", Shift),
        Button("", "Сбросить смещение", Reset),
    ];

    private void Shift(string hours)
    {
        // The invariant culture wants a point before the fraction: "-1.5" passes on minus ninety
        // minutes. Text that isn't a number changes nothing.
        if (double.TryParse(hours, NumberStyles.Float, CultureInfo.InvariantCulture, out var count))
            Shift(count);
    }

    private void Shift(double hours)
    {
        Module.ShiftForDebug(TimeSpan.FromHours(hours));
        ModuleCheats.RebuildCheatsPanelView();
    }

    private void Reset()
    {
        Module.ResetDebugShift();
        ModuleCheats.RebuildCheatsPanelView();
    }
}
