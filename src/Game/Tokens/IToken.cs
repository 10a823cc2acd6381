using R3;

namespace Orvat.DeveVudodad.Tokens;

public interface IToken
{
    int Id { get; }

    ReadOnlyReactiveProperty<int> Amount { get; }

    Sprite? Icon { get; }

    /// <summary>An amount as players read it, such as "x5" or "1h 30m".</summary>
    string ValueToString(int value);
}
