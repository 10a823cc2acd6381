using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Tells of the gold track, as long as the player has yet to take it.</summary>
public sealed class BattlePassInfo : Component, IDataConsumer
{
    [Authored] private SceneObject _descriptionContainer = null!;
    [Authored] private SceneObject _boughtContainer = null!;
    [Authored] private BattlePassInAppPurchaseItem _purchaseItem = null!;

    private BattlePassAction? _pass;

    public void SetData(IDataProvider? dataProvider)
    {
        _pass = dataProvider!.GetData<BattlePassAction>()!;
        _purchaseItem.SetData(dataProvider);
        _pass.OnPurchaseConfirmEvent += Refresh;
        Refresh();
    }

    protected override void OnDestroy() => _pass?.OnPurchaseConfirmEvent -= Refresh;

    private void Refresh()
    {
        _descriptionContainer.SetActive(!_pass!.IsPurchased);
        _boughtContainer.SetActive(_pass.IsPurchased);
    }
}
