using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gifts;

namespace Orvat.DeveVudodad.Gifts.Impl;

/// <summary>A parcel waits for the player.</summary>
public sealed class SendGiftsStoryPointEvent(Gift gift) : IStoryPointEvent
{
    public string GiftId => gift.Id;

    public StoryPointEventType StoryPointEventType => StoryPointEventType.SEND_GIFTS;

    public IDataProvider GetDataProvider() => new DataProvider(gift);
}

/// <summary>Hands a parcel over. The same one may have been announced twice.</summary>
public sealed class SendGiftsStoryPointEventExecutor : WindowStoryPointEventExecutor<IGiftsModule>
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private IGiftsModule _gifts = null!;

    [Authored] private AssetReference<SceneObject> _giftsWindow = new();
    [Authored] private float _windowSpawnDelay = 0;
    [Authored] private bool _isSkipped = false;

    protected override async Task Show(IDataProvider? data)
    {
        if (_isSkipped || data?.GetData<Gift>() is not { } gift || _gifts.WasGiftReceived(gift.Id))
            return;
        if (_windowSpawnDelay > 0)
            await Wait.Seconds(_windowSpawnDelay, cancellation: DestroyToken);
        await _viewStack.ShowModalView(new ViewData(_giftsWindow, LayersId.Main, data));
    }
}
