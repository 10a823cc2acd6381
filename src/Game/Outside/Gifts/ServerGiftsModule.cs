using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Gifts;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.DeveVudodad.Gifts.Impl;

/// <summary>Asks for parcels as soon as the player's account is known, and again when one waits and the player reads another language.</summary>
public sealed class ServerGiftsModule(
    INakamaModule nakamaModule, ISaveStateProvider saveStateProvider, ILocalizer localizer, IGiftsRemoteConfig remoteConfig, ITokens tokens) : IGiftsModule, IInitializable, IDisposable
{
    private const string Tag = "#ServerGiftsModule#";

    /// <summary>What the server calls this kind of build.</summary>
    private const int Platform = 2;

    private readonly List<Gift> _giftsToGive = [];
    private IDisposable? _languageSubscription;

    public IReadOnlyList<Gift> GiftsToGive => _giftsToGive;

    private IGiftsSave Save => saveStateProvider.GetSave().GiftsSave;

    public void Initialize()
    {
        if (!remoteConfig.IsGiftsEnabled)
        {
            Log.Info($"{Tag} Gifts are disabled");
            return;
        }
        if (nakamaModule.Account.Exist)
            RequestGifts().Forget();
        else
            nakamaModule.Account.OnGetAccount += OnGetAccount;
        _languageSubscription = localizer.CurrentLanguageId.Skip(1).Subscribe(_ =>
        {
            if (_giftsToGive.Exists(gift => !WasGiftReceived(gift.Id)))
                RequestGifts().Forget();
        });
    }

    public void Dispose()
    {
        nakamaModule.Account.OnGetAccount -= OnGetAccount;
        _languageSubscription?.Dispose();
    }

    public bool WasGiftReceived(string giftGuid) => Save.WasGiftReceived(giftGuid);

    public async Task AcceptGiftAsync(string giftGuid, CancellationToken cancellation = default)
    {
        Save.SetGiftReceived(giftGuid);
        Save.SetGiftWaitingForServerConfirmation(giftGuid);
        // Once the server knows, it never offers the gift again: so the player must have it by then. If not, the next start tells the server.
        // Once another player is here, whatever this one had says nothing of theirs.
        if (saveStateProvider.IsWritingStopped || !saveStateProvider.Save(saveStateProvider.GetSave()))
            return;
        await nakamaModule.ClientApi.AcceptGiftAsync(new AcceptGiftRequest(giftGuid), cancellation);
        cancellation.ThrowIfCancellationRequested();
        Save.SetGiftConfirmed(giftGuid);
    }

    private void OnGetAccount()
    {
        nakamaModule.Account.OnGetAccount -= OnGetAccount;
        RequestGifts().Forget();
    }

    private async Task RequestGifts()
    {
        var request = new GiftsRequest { Language = localizer.CurrentLanguageId.CurrentValue, Version = Device.ApplicationVersion, Platform = Platform };
        var result = await nakamaModule.ClientApi.GetGiftAsync(request);
        Log.Info($"{Tag} - {result.Message}");
        if (result.Failure)
            return;
        foreach (var gift in result.Data.Gifts)
        {
            if (WasGiftReceived(gift.Id))
                AcceptGiftAsync(gift.Id).Forget();
            else if (_giftsToGive.Find(known => known.Id == gift.Id) is { } known)
                // Whoever holds it shows the new words.
                known.Message = gift.Message;
            else if (gift.Items.All(item => tokens.GetTokenById(item.Id) is not null))
                _giftsToGive.Add(gift);
            else
                Log.Info($"{Tag} Gift {gift.Id} holds what only a newer version knows, and waits for it");
        }
    }
}
