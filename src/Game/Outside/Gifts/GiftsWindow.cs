using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gifts;

namespace Orvat.DeveVudodad.Gifts.Impl;

/// <summary>Shows what a parcel says and holds, and gives it once.</summary>
public sealed class GiftsWindow : FrameworkBehaviour<ITokens>, IDataConsumer
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private IGiftsModule _gifts = null!;

    [Authored] private SceneObject _itemsContainer = null!;
    [Authored] private Text _message = null!;
    [Authored] private Button _claimButton = null!;

    private Gift? _gift;

    public string GiftId => _gift?.Id ?? "";

    public void SetData(IDataProvider? dataProvider) => _gift = dataProvider?.GetData<Gift>();

    protected override void OnStart()
    {
        if (_gift is null)
            return;
        _claimButton.Clicked += Claim;
        if (_gift.Message.Length > 0)
            _message.Value = _gift.Message;
        _itemsContainer.GetComponent<IDataListConsumer>()!.SetData(
            [.. _gift.Items.Select(item => new Transaction(item.Id, item.Quantity))], null);
    }

    private void Claim()
    {
        // Another window takes its place, and brings it back.
        if (GetComponent<IInitializableView>() is { State.CurrentValue: ViewState.Hiding })
            return;
        _claimButton.Interactable = false;
        if (!_gifts.WasGiftReceived(GiftId))
        {
            var transactions = _gift!.Items.Select(item => _tokens.CreateTransaction(item.Id, item.Quantity, "gift")).ToArray();
            _gifts.AcceptGiftAsync(GiftId).Forget();
            Log.Info($"#Gifts# Gift with id {GiftId} was given");
            _tokens.Count(transactions, _itemsContainer.Transform);
        }
        GetComponent<IView>()?.Hide();
    }
}
