using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Community;

/// <summary>The town's pages, where others talk about it. A build whose owner names no address has none.</summary>
public interface ICommunityModule : IModule
{
    /// <summary>The first one is the most important.</summary>
    IReadOnlyList<ICommunityPromoChannel> CommunityPromoChannels { get; }

    ICommunityPromoChannel? GetPromoChannelById(int id);
}

/// <summary>A page that players can follow, and what they get for that, once.</summary>
public interface ICommunityPromoChannel
{
    int Id { get; }

    /// <summary>Localization keys.</summary>
    string Name { get; }

    string Description { get; }

    Sprite? Sprite { get; }

    TokenAmountById Reward { get; }

    bool IsSubscribed { get; }

    /// <summary>How often the player is invited without having asked.</summary>
    int MaxForceImpression { get; }

    IAssetReference<SceneObject> ViewReference { get; }

    /// <summary>Whether the player may still be invited to it.</summary>
    bool NeedParticipateInPriorityQueue();

    /// <summary>Whether now would be a good moment: who has plenty of crystals doesn't need the gift.</summary>
    bool NeedAddStoryPointEvent();

    /// <summary>Gives what it is worth, and nothing a second time.</summary>
    ITransaction? Subscribe();

    /// <summary>Opens the page, and waits until the player has come back from it. False if no program opens pages: then the address is in the clipboard.</summary>
    Task<bool> OpenLink(CancellationToken cancellation = default);
}

/// <summary>Saves and analytics know the numbers.</summary>
public enum CommunityPromoChannels
{
    Facebook = 0,
    Instagram = 10,
}

/// <summary>Where the player came from to a page's window, as analytics call it.</summary>
public sealed record CommunityPromoAnalyticsFrom(string Value)
{
    public static readonly CommunityPromoAnalyticsFrom OptionsWithGift = new("options_with_gift");
    public static readonly CommunityPromoAnalyticsFrom Trigger = new("trigger");
    public static readonly CommunityPromoAnalyticsFrom WhatsNew = new("whatsnew");
    public static readonly CommunityPromoAnalyticsFrom DlgProfile = new("dlg_profile");
}
