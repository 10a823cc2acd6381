using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>What is in the piñata, and how much it still needs.</summary>
public sealed class PinataOfferWindow : InAppPiggyBankItemsPackage
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private Dictionary<PiggyBankProgressState, SceneObject> _pinatas = [];
    [Authored] private Dictionary<PiggyBankProgressState, string> _stateDescriptionLocalizationKeys = [];
    [Authored] private Text _stateDescriptionText = null!;
    [Authored] private Text _crystals = null!;
    [Authored] private HorizontalProgressBar _pinataProgressBar = null!;
    [Authored] private OpenPinataInfoButton _openView = null!;

    /// <summary>In place of the stick, as long as there is not enough in it.</summary>
    [Authored] private SceneObject _play = null!;
    [Authored] private SceneObject _purchase = null!;

    protected override bool IsOnSale => base.IsOnSale && Pinata.IsBuyUnlocked;

    // Only the bank has somebody who would hear it.
    protected override bool NeedFireInAppPackagePurchaseSignal => false;

    public override void SetData(IDataProvider? dataProvider)
    {
        base.SetData(dataProvider);
        _openView.PiggyBankAction = Pinata;
        UpdateView();
    }

    public void UpdateView()
    {
        PurchaseItemRuntime = Pinata.CreateItem() ?? PurchaseItemRuntime;
        var state = Pinata.ProgressState;
        foreach (var (pinataState, pinata) in _pinatas)
            pinata.SetActive(pinataState == state);
        _play.SetActive(state == PiggyBankProgressState.BuyLocked);
        _purchase.SetActive(state != PiggyBankProgressState.BuyLocked);
        _crystals.Value = $"{Pinata.Crystals}";
        _pinataProgressBar.Init(new ProgressBarData(Pinata.CrystalsFull, Math.Min(Pinata.Crystals, Pinata.CrystalsFull)));
        _stateDescriptionText.Value = _localization.Format(_stateDescriptionLocalizationKeys[state], Pinata.CrystalsUnlock, Pinata.CrystalsFull);
    }

    /// <summary>The piñata hangs in front of this window then, and will be in pieces when the player is back here.</summary>
    protected override Task ShowPurchaseConfirmWindow(ITransaction[] transactions)
    {
        foreach (var pinata in _pinatas.Values)
            pinata.SetActive(false);
        _stateDescriptionText.Value = "";
        _crystals.Value = "0";
        _pinataProgressBar.Init(new ProgressBarData(Pinata.CrystalsFull, 0));
        return base.ShowPurchaseConfirmWindow(transactions);
    }
}

/// <summary>What each kind of level brings.</summary>
public sealed class PiggyBankInfoView : Component, IDataConsumer
{
    [Authored] private Text _crystalsStepDefault = null!;
    [Authored] private Text _crystalsStepHard = null!;
    [Authored] private Text _crystalsStepExpert = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        var pinata = dataProvider!.GetData<PiggyBankAction>()!;
        _crystalsStepDefault.Value = $"+{pinata.GetTokensToReplenishByComplexity(Match3.LevelComplexity.Normal)}";
        _crystalsStepHard.Value = $"+{pinata.GetTokensToReplenishByComplexity(Match3.LevelComplexity.Hard)}";
        _crystalsStepExpert.Value = $"+{pinata.GetTokensToReplenishByComplexity(Match3.LevelComplexity.SuperHard)}";
    }
}
