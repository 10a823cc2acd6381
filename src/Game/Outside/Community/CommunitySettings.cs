using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Community.Impl;

public sealed class CommunitySettings : DataAsset
{
    [Authored] private List<CommunityPromoChannelSettings> _channels = [];

    /// <summary>Won levels between two invitations to the first page that is left, and from there to the next page.</summary>
    [Authored] private int _firstPriorityCooldown = 15;
    [Authored] private int _lowPriorityCooldown = 30;

    public IReadOnlyList<CommunityPromoChannelSettings> Channels => _channels;

    public int FirstPriorityCooldown => _firstPriorityCooldown;

    public int LowPriorityCooldown => _lowPriorityCooldown;
}

/// <summary>The owner of a build writes the page's address here. Without one there is no such page.</summary>
public sealed class CommunityPromoChannelSettings
{
    [Authored] private CommunityPromoChannels _id = CommunityPromoChannels.Facebook;
    [Authored] private string _link = "";
    [Authored] private string _name = "";
    [Authored] private string _description = "";
    [Authored] private Sprite? _sprite = null;
    [Authored] private TokenAmountById _reward = new();
    [Authored] private int _upperLimitOfCrystals = 0;
    [Authored] private int _promoDialogsCount = 0;
    [Authored] private TemplateReference _viewReference = new();

    public int Id => (int)_id;

    public string Link => _link;

    public string Name => _name;

    public string Description => _description;

    public Sprite? Sprite => _sprite;

    public TokenAmountById Reward => _reward;

    public int UpperLimitOfCrystals => _upperLimitOfCrystals;

    public int PromoDialogsCount => _promoDialogsCount;

    public TemplateReference ViewReference => _viewReference;
}

/// <summary>One window a page, for tools that look at them: the game takes each from its page's settings.</summary>
public sealed class CommunityWindowsProvider : DataAsset
{
    [Authored] private TemplateReference _facebookPromoWindowReference = new();
    [Authored] private TemplateReference _instagramPromoWindowReference = new();

    public TemplateReference FacebookPromoWindowReference => _facebookPromoWindowReference;

    public TemplateReference InstagramPromoWindowReference => _instagramPromoWindowReference;
}
