/*
 * Builds the cheat items for each page in the settings. It reads the settings and not the module's
 * list, because the module leaves out pages without a link. The items' actions fetch the save when
 * they are used, not when the list is built.
 */
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Community.Impl;

/// <summary>Shows testers all pages, also those without an address, and spares them the levels between invitations.</summary>
public sealed class CommunityCheatsPart(CommunitySettings settings, ISaveStateProvider saveStateProvider, ITokens tokens, ICommunityViewProvider viewProvider)
    : BaseCheatsPartGeneric<ICommunityModule>
{
    private const string CommunityCategory = "Community";
    private const string Tag = "#CommunityCheatsPart#";

    private ICommunitySave Save => saveStateProvider.GetSave().CommunitySave;

    [CheatsGroup(CommunityCategory, ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> CommunityPromoChannelCheats() => settings.Channels.SelectMany(GetChannelCheats);

    private IEnumerable<CheatItem> GetChannelCheats(CommunityPromoChannelSettings channel)
    {
        // The cast gives the page's name for its number, so 10 becomes "Instagram".
        var (tab, id) = ($"{(CommunityPromoChannels)channel.Id}", channel.Id);
        // A new channel is made here, as the module has none for a page without a link.
        yield return Button(tab, "Show window", () =>
            viewProvider.ShowView(new CommunityPromoChannel(channel, saveStateProvider, tokens), CommunityPromoAnalyticsFrom.Trigger).Forget());
        yield return Toggle(tab, "Is Subscription Completed", () => Save.IsSubscriptionCompleted(id), isOn => Save.SetSubscriptionState(id, isOn));
        yield return Field<int>(tab, "Set Number Of Force Impressions", count => Save.SetNumberOfForceImpression(id, count));
        // A priority is the place among the pages that still take part: once Facebook is done,
        // Instagram has 0. It is -1 for a page that is done or has no link, which then gets no
        // cooldown items. The actions below keep this number until the items are built again.
        var priority = Module.CommunityPromoChannels.Where(candidate => candidate.NeedParticipateInPriorityQueue()).ToList().FindIndex(candidate => candidate.Id == id);
        if (priority < 0)
            yield break;
        yield return Field<int>(tab, "Set Promo Cooldown", levels => Save.SetPriorityCooldown(priority, levels));
        yield return Button(tab, "Log Cooldown", () => Log.Info(Save.TryGetPriorityCooldown(priority, out var levels)
            ? $"{Tag} Cooldown: {levels}!"
            : $"{Tag} Cooldown for priority {priority} is not started!"));
    }
}
