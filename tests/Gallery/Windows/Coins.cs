/*
 * Holds a token whose amount stays at the number given, and loads its icon by path whenever it is
 * read.
 */
using Engine;
using Orvat.DeveVudodad.Tokens;
using R3;

namespace Gallery.Windows;

internal sealed class Coins(TokenId id, int amount, string icon) : IToken
{
    private readonly ReactiveProperty<int> _amount = new(amount);

    public int Id => (int)id;

    public ReadOnlyReactiveProperty<int> Amount => _amount;

    public Sprite? Icon => Assets.Load<Sprite>(icon);

    public string ValueToString(int value) => $"x{value}";
}
