using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Says goodbye to a pass, and whether it has paid anything at its end.</summary>
public sealed class BattlePassCompleteWindow : Component, IDataConsumer
{
    /// <summary>There is something that the player had not taken.</summary>
    [Authored] private SceneObject _payout = null!;
    [Authored] private SceneObject _nothingLeft = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        var isPaid = dataProvider!.GetData<BattlePassPayout>()!.Transactions.Count > 0;
        _payout.SetActive(isPaid);
        _nothingLeft.SetActive(!isPaid);
    }
}

/// <summary>Shows what a pass has given, in the words of its skin.</summary>
public sealed class BattlePassCompleteRewardsWindow : InAppPurchaseConfirmWindow
{
    [Authored] private LocalizationTextByBattlePassSkin _text = null!;

    public override void SetData(IDataProvider? dataProvider)
    {
        base.SetData(dataProvider);
        _text.SetLocaleKeyByBattlePass(dataProvider!.GetData<BattlePassAction>()!);
    }
}
