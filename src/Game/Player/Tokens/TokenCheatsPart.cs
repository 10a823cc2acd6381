using Orvat.Framework;
using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>Lets testers have as much of each token as they like.</summary>
public sealed class TokenCheatsPart(IIdProvider<TokenIdAttribute, int> names) : BaseCheatsPartGeneric<TokensModule>
{
    private const string Source = "cheats";

    private static readonly TokenId[] NotOwned = [TokenId.Chapter, TokenId.Xp, TokenId.SquashBooster, TokenId.Bombs];

    [CheatsGroup("GameResources/Tokens")]
    public IEnumerable<CheatItem> TokensCheats() => names.Ids.Where(id => !NotOwned.Contains((TokenId)id)).SelectMany(EntriesOf);

    private IEnumerable<CheatItem> EntriesOf(int id)
    {
        if (Module.GetTokenById(id) is not { } token)
            return [];
        return
        [
            Button(names[id], "Reset to 0", () => Change(id, -token.Amount.CurrentValue)),
            .. new[] { -1, -10, -100, -1000, 1, 10, 100, 1000 }.Select(value => Button(names[id], $"{value}", () => Change(id, value))),
            Field<int>(names[id], $"{id}sChangeCount", value => Change(id, value)),
        ];
    }

    private void Change(int id, int value) => Module.CarryOut(Module.CreateTransaction(id, value, Source, hardSpendEntityType: Source));
}
