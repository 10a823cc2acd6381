using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gifts;
using R3;

namespace Orvat.DeveVudodad.Gifts.Impl;

/// <summary>A parcel waits for the player.</summary>
public sealed class SendGiftsStoryPointEvent(Gift gift) : IStoryPointEvent
{
    public string GiftId => gift.Id;

    public StoryPointEventType StoryPointEventType => StoryPointEventType.SEND_GIFTS;

    public IDataProvider GetDataProvider() => new DataProvider(gift);
}

/// <summary>Hands a parcel over. The same one may have been announced twice.</summary>
public sealed class SendGiftsStoryPointEventExecutor : FrameworkBehaviour<IGiftsModule>, IStoryPointEventExecutor
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private IGiftsModule _gifts = null!;

    [Authored] private AssetReference<SceneObject> _giftsWindow = new();
    [Authored] private float _windowSpawnDelay = 0;
    [Authored] private bool _isSkipped = false;

    private IDataProvider? _dataProvider;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider)
    {
        _dataProvider = dataProvider;
        IsCompleted = false;
    }

    public void StartEvent()
    {
        if (_isSkipped || _dataProvider?.GetData<Gift>() is not { } gift || _gifts.WasGiftReceived(gift.Id))
            IsCompleted = true;
        else
            Show().Forget();
    }

    private async Task Show()
    {
        try
        {
            if (_windowSpawnDelay > 0)
                await Wait.Seconds(_windowSpawnDelay, cancellation: DestroyToken);
            await _viewStack.ShowModalView(new ViewData(_giftsWindow, LayersId.Main, _dataProvider));
        }
        finally
        {
            // What waits behind it must have its turn.
            IsCompleted = true;
        }
    }
}
