using System.Globalization;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>What the player has looked at today, also before the last start. Only more than that is news.</summary>
public sealed class SeenNews
{
    private static string Today => Device.Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public void See(string place, int amount) => Preferences.Set(KeyOf(place), $"{Today} {amount}");

    public bool IsNews(string place, int amount)
    {
        // What is gone meanwhile is news again when it comes back.
        if (amount < CountSeen(place))
            See(place, amount);
        return amount > CountSeen(place);
    }

    private static int CountSeen(string place) =>
        Preferences.GetText(KeyOf(place)).Split(' ') is [var day, var amount] && day == Today && int.TryParse(amount, CultureInfo.InvariantCulture, out var count) ? count : 0;

    private static string KeyOf(string place) => $"seen_news_{place}";
}
