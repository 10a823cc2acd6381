using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>Lets testers have as much of each token as they like.</summary>
public sealed class TokenCheatsPart : BaseCheatsPartGeneric<TokensModule>
{
    private const string Source = "cheats";

    private static readonly TokenId[] NotOwned = [TokenId.Chapter, TokenId.Xp, TokenId.SquashBooster, TokenId.Bombs];

    [CheatsGroup("GameResources/Tokens")]
    public IEnumerable<CheatItem> TokensCheats() => Enum.GetValues<TokenId>().Except(NotOwned).SelectMany(EntriesOf);

    private IEnumerable<CheatItem> EntriesOf(TokenId id)
    {
        if (Module.GetTokenById((int)id) is not { } token)
            return [];
        return
        [
            Button($"{id}", "Reset to 0", () => Change(id, -token.Amount.CurrentValue)),
            .. new[] { -1, -10, -100, -1000, 1, 10, 100, 1000 }.Select(value => Button($"{id}", $"{value}", () => Change(id, value))),
            Field<int>($"{id}", $"{(int)id}sChangeCount", value => Change(id, value)),
        ];
    }

    private void Change(TokenId id, int value) => Module.CarryOut(Module.CreateTransaction((int)id, value, Source, hardSpendEntityType: Source));
}
