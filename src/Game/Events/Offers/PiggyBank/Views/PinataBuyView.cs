using Engine.UI;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Lets the player break the piñata. What was in it is theirs already.</summary>
public sealed class PinataBuyView : FrameworkBehaviour<InAppPurchasesModule>, IDataConsumer
{
    [Inject] private InAppPurchasesModule _purchases = null!;

    [Authored] private Button _pinataButton = null!;

    /// <summary>Looks out of a full one.</summary>
    [Authored] private SceneObject _full = null!;
    [Authored] private Transform _pinata = null!;
    [Authored] private ITweenSequenceData _breakTween = null!;
    [Authored] private Transform _paper = null!;
    [Authored] private ITweenSequenceData _paperTween = null!;
    [Authored] private List<SceneObject> _hiddenByTap = [];

    private PurchaseData _goods = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        _goods = dataProvider!.GetData<PurchaseData>()!;
        _full.SetActive(dataProvider.GetData<PiggyBankAction>() is { ProgressState: PiggyBankProgressState.Full });
    }

    protected override void OnStart() => _pinataButton.Clicked += Break;

    protected override void OnDestroy() => _pinataButton.Clicked -= Break;

    private void Break()
    {
        _pinataButton.Clicked -= Break;
        _hiddenByTap.ForEach(part => part.SetActive(false));
        BreakAsync().Forget();
    }

    private async ValueTask BreakAsync()
    {
        await _breakTween.PlayAsync(_pinata, DestroyToken);
        _paper.SceneObject.SetActive(true);
        await _paperTween.PlayAsync(_paper, DestroyToken);
        if (IsDestroyed)
            return;
        await _purchases.ShowPurchaseConfirmWindow(_goods.Transactions, hidePreviousView: false);
        if (!IsDestroyed)
            SceneObject.RequireComponent<IView>().Hide();
    }
}
