namespace Orvat.HollinOfUsko.Gui;

/// <summary>What the player has looked at since the start. Only more than that is news.</summary>
public sealed class SeenNews
{
    private readonly Dictionary<string, int> _seen = [];

    public void See(string place, int amount) => _seen[place] = amount;

    public bool IsNews(string place, int amount)
    {
        // What is gone meanwhile is news again when it comes back.
        _seen[place] = Math.Min(_seen.GetValueOrDefault(place), amount);
        return amount > _seen[place];
    }
}
