using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Fills bubbles with tokens.</summary>
public static class TokenItems
{
    /// <summary>The list of tokens in a bubble's data, if it has one.</summary>
    public static IReadOnlyList<ITokensShopItemData>? Find(IDataProvider? dataProvider) =>
        dataProvider?.GetData<IEnumerable<TokenAmountById>>() is { } amounts
            ? [.. amounts]
            : dataProvider?.GetData<IEnumerable<ITokensShopItemData>>()?.ToArray();

    /// <param name="findSprite">The picture of a token that shall not look as usual.</param>
    public static void Create(
        IEnumerable<ITokensShopItemData> tokens, SceneObject template, Transform container, IInstantiator instantiator, Func<int, Sprite?>? findSprite = null)
    {
        foreach (var token in tokens)
            instantiator.Create(template, container.SceneObject).GetComponent<IDataConsumer>()?.SetData(new DataProvider(token, findSprite?.Invoke(token.TokenId)));
    }
}
