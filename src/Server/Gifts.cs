/*
 * Works out which parcels are due from the plans, the account's age and the clock, and stores only
 * accepted ids, so a parcel's id must come out the same on every call.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Parcels that wait for a player until they are accepted.</summary>
internal sealed class Gifts(IReadOnlyList<GiftPlan> plans)
{
    /// <summary>
    /// Every plan needs a message under this key, the fallback for languages it lacks.
    /// </summary>
    private const int English = 0;
    private const int DaysAfterTheDate = 7;

    public GiftList DueFor(Account player, int language, DateTimeOffset now) => new(
        [.. from plan in plans
            let id = DueId(plan, player, now)
            where id is not null && !player.AcceptedGifts.Contains(id)
            select new GiftAnswer(id, plan.Message.TryGetValue(language, out var message) ? message : plan.Message[English], plan.Items)]);

    public void Accept(Account player, string? id, DateTimeOffset now)
    {
        // An id that is unknown, not due or already accepted matches nothing and is silently
        // ignored.
        if (DueFor(player, English, now).Gifts.Any(gift => gift.Id == id))
            player.AcceptedGifts.Add(id!);
    }

    private static string? DueId(GiftPlan plan, Account player, DateTimeOffset now)
    {
        if (plan.AfterDays is { } days)
            return now >= player.Created.AddDays(days) ? plan.Id : null;
        // Each year's parcel is another one.
        var date = DateTimeOffset.ParseExact($"{now.Year}-{plan.On}", "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).DateTime;
        // Compares clock times without zones: "12-24" is due from the 24th through the 30th. The
        // year in the hash keeps last year's acceptance from hiding this parcel.
        return now.DateTime >= date && now.DateTime < date.AddDays(DaysAfterTheDate) && player.Created.DateTime < date
            ? new Guid(MD5.HashData(Encoding.UTF8.GetBytes($"{plan.Id} {now.Year}"))).ToString()
            : null;
    }
}

internal sealed record GiftAnswer(string Id, string Message, IReadOnlyList<GiftItem> Items);

internal sealed record GiftList(IReadOnlyList<GiftAnswer> Gifts);

internal sealed record GiftsRequest(int Language = 0);

internal sealed record AcceptRequest(string? Id = null);
