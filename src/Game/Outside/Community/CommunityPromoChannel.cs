/*
 * Joins a page's fixed settings with what the player's save knows about it. Subscription and
 * invitation count are read from the save at each question, so two objects for the same page
 * agree. CommunityPromoCooldownSystem asks the two Need methods whom to invite to, while Subscribe
 * and OpenLink do the work once the player agrees.
 */
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Community.Impl;

public sealed class CommunityPromoChannel : ICommunityPromoChannel
{
    private const string FromDlgCommunity = "dlg_community";

    /// <summary>By then a browser has come forward, if one does.</summary>
    private const float SecondsUntilBrowser = 1.5f;

    private readonly CommunityPromoChannelSettings _settings;
    private readonly ISaveStateProvider _saveStateProvider;
    private readonly ITokens _tokens;

    public CommunityPromoChannel(CommunityPromoChannelSettings settings, ISaveStateProvider saveStateProvider, ITokens tokens)
    {
        (_settings, _saveStateProvider, _tokens) = (settings, saveStateProvider, tokens);
        // The save knows a page only once it was added, so this comes before any question about
        // it.
        Save.AddNewData(Id);
    }

    public int Id => _settings.Id;

    public string Name => _settings.Name;

    public string Description => _settings.Description;

    public Sprite? Sprite => _settings.Sprite;

    public TokenAmountById Reward => _settings.Reward;

    public bool IsSubscribed => Save.IsSubscriptionCompleted(Id);

    public int MaxForceImpression => _settings.PromoDialogsCount;

    public IAssetReference<SceneObject> ViewReference => _settings.ViewReference;

    private ICommunitySave Save => _saveStateProvider.GetSave().CommunitySave;

    /// <summary>
    /// With a maximum of 3, the page takes part at counts 0 to 2 and drops out at 3. With 0 it
    /// never takes part.
    /// </summary>
    public bool NeedParticipateInPriorityQueue() => !IsSubscribed && Save.GetNumberOForceImpression(Id) < MaxForceImpression;

    /// <summary>
    /// The limit itself is already too much: at a limit of 100, a player with 99 crystals is
    /// invited and one with 100 is not.
    /// </summary>
    public bool NeedAddStoryPointEvent() =>
        NeedParticipateInPriorityQueue() && _tokens.GetTokenById((int)TokenId.Crystal)!.Amount.CurrentValue < _settings.UpperLimitOfCrystals;

    public ITransaction? Subscribe()
    {
        if (IsSubscribed)
            return null;
        var reward = _tokens.CreateTransaction(Reward.TokenId, Reward.Amount, FromDlgCommunity, fromDetails: $"{(CommunityPromoChannels)Id}".ToLowerInvariant());
        // Set before saving, so that the written save holds it. From then on the check above turns
        // a second call away without a reward.
        Save.SetSubscriptionState(Id, true);
        _saveStateProvider.Save(_saveStateProvider.GetSave());
        return reward;
    }

    public async Task<bool> OpenLink(CancellationToken cancellation = default)
    {
        if (!Device.OpenAddress(_settings.Link))
            return false;
        // It may open without taking the focus, and then nobody comes back.
        for (var waited = 0f; ApplicationEvents.HasFocus && waited < SecondsUntilBrowser; waited += GameTime.Unscaled.Delta)
            await Wait.NextUpdate(cancellation);
        // Ends at once if the focus was never lost during the wait above; otherwise it lasts until
        // the player is back.
        await Wait.Until(() => ApplicationEvents.HasFocus, cancellation);
        return true;
    }
}
