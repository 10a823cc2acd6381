using System.Globalization;
using Engine;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Balance.Impl;

namespace Bench;

/// <summary>What a kind of event, gift or streak pays somebody who wins eight levels a day and takes all of it. Each kind has a class of its own, which is found by itself.</summary>
internal interface IEventWorth
{
    string Name { get; }

    /// <summary>In coins, read from the documents that the game reads.</summary>
    double GetWeek();
}

/// <summary>Holds all that events pay against what levels and chapters do. Where they pay more than six tenths of it, coins mean nothing soon.</summary>
internal static class EventWorths
{
    public const int LevelsAWeek = 8 * 7;

    private const double DaysAMonth = 30.4;

    private static readonly Limit Limit = new(0.6);

    public static LiveOpsConfig Calendar => Assets.Load<LiveOpsConfigsProvider>("live-ops/calendars")!.Read("default")!;

    /// <param name="level">What a won level is worth, with its share of a chapter.</param>
    public static void Print(double level)
    {
        using var host = new HeadlessHost();
        var kinds = typeof(IEventWorth).Assembly.GetTypes().Where(type => type.IsClass && typeof(IEventWorth).IsAssignableFrom(type))
            .Select(type => (IEventWorth)Activator.CreateInstance(type)!).Select(kind => (kind.Name, Week: kind.GetWeek())).OrderByDescending(kind => kind.Week).ToList();
        Console.WriteLine($"\n{"coins' worth",24}{"a week",8}{"a level",9}");
        foreach (var (name, week) in kinds.Prepend(("levels and chapters", level * LevelsAWeek)))
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name,24}{week,8:0}{week / LevelsAWeek,9:0}"));
        var share = kinds.Sum(kind => kind.Week) / (level * LevelsAWeek);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"events.share {share:0.##} ({Limit}{(Limit.Holds(share) ? "" : ", does not hold")})"));
    }

    /// <summary>Boosters are worth what the shop asks for them. Lives don't count, nor does what nobody sells for coins.</summary>
    public static double Of(IEnumerable<TokenAmountById> rewards) => rewards.Sum(reward => (TokenId)reward.TokenId switch
    {
        TokenId.Coin => reward.Amount,
        TokenId.Crystal => reward.Amount * Earnings.CoinsForCrystal,
        TokenId.Life => 0,
        _ => reward.Amount * GetPrice(reward.TokenId),
    });

    /// <summary>All that have their turn, and none that are still to come.</summary>
    public static IEnumerable<LiveOpsActionData> FindEntries(string actionType) =>
        Calendar.LiveOpsActionsData.Where(action => action.ActionType == actionType && action.IsActive);

    /// <summary>How often an entry of the calendar has its turn, once a player's first days are over.</summary>
    public static double CountRunsAWeek(LiveOpsActionData action) => action.RequirementsVariants.Select(variant => variant.LaunchRules)
        .Where(rules => rules.IsOnboardingCalendarActive != true).Sum(rules => rules.DayOfWeek switch
    {
        "" => rules.DayOfMonth > 0 ? 7 / DaysAMonth : 0,
        "every" => 7,
        var days when days.Contains(',') => days.Split(',').Length,
        _ => 1.0 / rules.WeekPeriod,
    });

    private static double GetPrice(int tokenId) => Assets.Load<ProtoBalance>("balance/built-in")!.LoadData()!.TokensShop.BalanceMap.Values
        .Where(item => item.PurchaseItemData.TokenId == tokenId).Select(item => (double)item.PriceItemData.Amount / item.PurchaseItemData.Amount).DefaultIfEmpty(0).Min();
}
