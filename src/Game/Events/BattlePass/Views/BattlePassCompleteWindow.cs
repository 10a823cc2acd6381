using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Says goodbye to a pass, and shows what it has paid at its end.</summary>
public sealed class BattlePassCompleteWindow : Component, IDataConsumer
{
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private Transform _container = null!;
    [Authored] private SceneObject _itemTemplate = null!;

    /// <summary>There is something that the player had not taken.</summary>
    [Authored] private SceneObject _payout = null!;
    [Authored] private SceneObject _nothingLeft = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        var transactions = dataProvider!.GetData<BattlePassPayout>()!.Transactions;
        _payout.SetActive(transactions.Count > 0);
        _nothingLeft.SetActive(transactions.Count == 0);
        TokenItems.Create(transactions.Select(transaction => new TokenAmountById(transaction.TokenId, transaction.Value)), _itemTemplate, _container, _instantiator);
    }
}
