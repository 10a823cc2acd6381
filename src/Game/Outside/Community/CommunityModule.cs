/*
 * Builds the channels once, in the order of the settings, and leaves out those with an empty link.
 * CommunityPromoCooldownSystem takes its priorities from this order, and looking up a left-out
 * page gives null.
 */
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Community.Impl;

public sealed class CommunityModule : ICommunityModule
{
    public CommunityModule(CommunitySettings settings, ISaveStateProvider saveStateProvider, ITokens tokens) => CommunityPromoChannels =
        [.. settings.Channels.Where(channel => channel.Link.Length > 0).Select(channel => new CommunityPromoChannel(channel, saveStateProvider, tokens))];

    public IReadOnlyList<ICommunityPromoChannel> CommunityPromoChannels { get; }

    public ICommunityPromoChannel? GetPromoChannelById(int id) => CommunityPromoChannels.FirstOrDefault(channel => channel.Id == id);
}
