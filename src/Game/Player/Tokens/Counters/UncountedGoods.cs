using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Tokens;

/// <summary>
/// What the player has got and sees as new. It is theirs and in the save all the while: only the counters give it back for as long as it is in sight, so that it can fly there.
/// </summary>
public static class UncountedGoods
{
    /// <summary>Opens a window that shows what was paid, counted or not. The counters have all of it again when the window is gone, whatever has ended it.</summary>
    public static async Task ShowGoods(this IViewStack viewStack, ITokens tokens, ViewData window, IEnumerable<ITransaction> goods, bool hidePreviousView = true)
    {
        var uncounted = tokens.Uncount(goods);
        try
        {
            await viewStack.ShowModalView(window with { DataProvider = new DataProvider(window.DataProvider, uncounted) }, hidePreviousView);
        }
        finally
        {
            tokens.Count(uncounted);
        }
    }

    /// <summary>
    /// Endless lives and whatever else lasts don't run out while a window holds some out to the player, who can't use them there. Whoever uncounts goods does this as well.
    /// </summary>
    public static void StopTimeOf(this ITokens tokens, IEnumerable<ITransaction> goods)
    {
        foreach (var token in tokens.FindLasting(goods))
            token.StandStill();
    }

    public static void LetTimeGoOn(this ITokens tokens, IEnumerable<ITransaction> goods)
    {
        foreach (var token in tokens.FindLasting(goods))
            token.GoOn();
    }

    /// <summary>Whoever asks for that counts them later. What only a newer version of the game knows has no counter.</summary>
    public static IReadOnlyList<ITransaction> Uncount(this ITokens tokens, IEnumerable<ITransaction> goods)
    {
        IReadOnlyList<ITransaction> uncounted =
            [.. goods.Where(paid => tokens.GetTokenById(paid.TokenId) is not null).Select(paid => tokens.IsOpen(paid) ? paid : tokens.CreatePaidTransaction(paid.TokenId, paid.Value))];
        tokens.StopTimeOf(uncounted);
        return uncounted;
    }

    /// <summary>Those that were not yet.</summary>
    /// <param name="pictures">Holds a picture of each, from which it flies.</param>
    public static void Count(this ITokens tokens, IReadOnlyList<ITransaction> goods, Transform? pictures = null)
    {
        tokens.LetTimeGoOn(goods.Where(tokens.IsOpen));
        foreach (var (i, paid) in goods.Index())
            if (tokens.IsOpen(paid))
                tokens.CarryOut(paid, pictures is null ? null : new DataProvider(pictures.SceneObject.Children.ElementAtOrDefault(i)?.Transform ?? pictures));
    }

    private static IEnumerable<TokenWithTimer> FindLasting(this ITokens tokens, IEnumerable<ITransaction> goods) =>
        goods.Select(paid => tokens.GetTokenById(paid.TokenId)).OfType<TokenWithTimer>();
}
