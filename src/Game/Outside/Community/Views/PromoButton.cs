using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Community.Impl;

/// <summary>Leads from another window to a page, and shows what is to be had there. Without such a page its object is not there.</summary>
public abstract class PromoButton : FrameworkBehaviour<ICommunityModule>
{
    [Inject] private ICommunityViewProvider _viewProvider = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private SceneObject _place = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Text? _name = null;
    [Authored] private SceneObject _reward = null!;
    [Authored] private Image _rewardIcon = null!;
    [Authored] private Text _rewardText = null!;

    private ICommunityPromoChannel? _promo;

    [Inject]
    protected ICommunityModule Community { get; private set; } = null!;

    protected abstract CommunityPromoAnalyticsFrom From { get; }

    protected abstract ICommunityPromoChannel? FindPromo();

    protected override void OnWake()
    {
        base.OnWake();
        SceneObject.RequireComponent<Button>().Clicked += OpenPromo;
        Show();
    }

    /// <summary>The window below comes back when that of the page is closed.</summary>
    protected override void OnEnable() => Show();

    private void Show()
    {
        _promo = FindPromo();
        _place.SetActive(_promo is not null);
        if (_promo is null)
            return;
        _icon.Sprite = _promo.Sprite;
        _name?.Value = _localization.GetText(_promo.Name);
        _reward.SetActive(!_promo.IsSubscribed);
        _rewardIcon.Sprite = _tokens.GetTokenById(_promo.Reward.TokenId)?.Icon;
        _rewardText.Value = $"+{_promo.Reward.Amount}";
    }

    /// <summary>Until it is closed, and its gift has arrived.</summary>
    protected virtual Task OpenWindow(ICommunityPromoChannel promo) => _viewProvider.ShowView(promo, From);

    private void OpenPromo()
    {
        if (_promo is { IsSubscribed: true })
            _promo.OpenLink(DestroyToken).Forget();
        else if (_promo is not null)
            OpenWindow(_promo).Forget();
    }
}

/// <summary>A page's row in the settings.</summary>
public sealed class PromoSettingsButton : PromoButton
{
    [Authored] private CommunityPromoChannels _promoId = CommunityPromoChannels.Facebook;

    protected override CommunityPromoAnalyticsFrom From => CommunityPromoAnalyticsFrom.OptionsWithGift;

    protected override ICommunityPromoChannel? FindPromo() => Community.GetPromoChannelById((int)_promoId);
}

/// <summary>The next page that the player doesn't follow yet, beside their face.</summary>
public sealed class UserProfilePromoView : PromoButton
{
    protected override CommunityPromoAnalyticsFrom From => CommunityPromoAnalyticsFrom.DlgProfile;

    protected override ICommunityPromoChannel? FindPromo() => Community.CommunityPromoChannels.FirstOrDefault(channel => !channel.IsSubscribed);
}

/// <summary>The same beside the news, which wait for the gift.</summary>
public sealed class WhatsNewPromoButton : PromoButton
{
    public bool IsPromoRewardGrantPending { get; private set; }

    protected override CommunityPromoAnalyticsFrom From => CommunityPromoAnalyticsFrom.WhatsNew;

    protected override ICommunityPromoChannel? FindPromo() => Community.CommunityPromoChannels.FirstOrDefault(channel => !channel.IsSubscribed);

    protected override async Task OpenWindow(ICommunityPromoChannel promo)
    {
        IsPromoRewardGrantPending = true;
        try
        {
            await base.OpenWindow(promo);
        }
        finally
        {
            IsPromoRewardGrantPending = false;
        }
    }
}
