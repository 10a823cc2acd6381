/*
 * Gives tester pages their building blocks: labels are buttons that do nothing, while Entry and
 * Input act first and then rebuild the panel, so that names computed from the state show its new
 * values.
 */
using System.Globalization;
using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Ads;

/// <summary>A page that shows what is, and again after each entry that changes it.</summary>
public abstract class AdsCheatsPart<T> : BaseCheatsPartGeneric<T>
{
    protected static CheatItem Label(string text) => Button("", text, () => { });

    /// <summary>
    /// Ticks past DateTime.MaxValue are shown as a bare number, since no DateTime can be made from
    /// them.
    /// </summary>
    protected static string FormatTicks(long ticks) => ticks < 1 ? "not set"
        : ticks > DateTime.MaxValue.Ticks ? $"{ticks}"
        : new DateTime(ticks).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    protected CheatItem Entry(string name, Action? press = null) => Button("", name, () =>
    {
        press?.Invoke();
        ModuleCheats.RebuildCheatsPanelView();
    });

    protected CheatItem Input(string name, Action<string> enter) => Field<string>("", name, text =>
    {
        enter(text);
        ModuleCheats.RebuildCheatsPanelView();
    });

    /// <summary>Whatever isn't a number from 0 on changes nothing.</summary>
    protected CheatItem NumberInput(string name, long now, Action<long> set, long largest = long.MaxValue) => Input($"Set {name} (now: {now})", text =>
    {
        // NumberStyles.None refuses signs, spaces and separators; the page is rebuilt even when
        // the number is refused.
        if (long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number <= largest)
            set(number);
    });
}
