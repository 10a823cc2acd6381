using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>One of several bundles, in their own window or in the bank. One that was taken stays in sight, but pale.</summary>
public sealed class InAppVorqItemsPackage : ActionPurchaseItem
{
    [Authored] private SceneObject _activeButtonObject = null!;
    [Authored] private SceneObject _unactiveButtonObject = null!;
    [Authored] private List<CanvasGroup> _canvasGroup = [];

    /// <summary>The offer's own window has one for all.</summary>
    [Authored] private SceneObject _timer = null!;

    /// <summary>Of a bundle that was taken.</summary>
    [Authored] private float _canvasOpacity = 0.6f;

    private string _from = "";

    protected override string PurchaseFrom => _from.Length > 0 ? _from : base.PurchaseFrom;

    // The offer's own window has nobody who would hear it.
    protected override bool NeedFireInAppPackagePurchaseSignal => _from.Length == 0;

    public override void SetData(IDataProvider? dataProvider)
    {
        base.SetData(dataProvider);
        _from = dataProvider?.GetData<string>() ?? "";
        _timer.SetActive(_from.Length == 0);
        ShowState(PurchaseItemRuntime.IsActive);
    }

    protected override Task OnRequestPurchaseCompleted(ITransaction[]? transactions, bool isSuccess, Guid attempt)
    {
        if (isSuccess && !IsDestroyed)
            ShowState(false);
        return base.OnRequestPurchaseCompleted(transactions, isSuccess, attempt);
    }

    private void ShowState(bool isOnSale)
    {
        _activeButtonObject.SetActive(isOnSale);
        _unactiveButtonObject.SetActive(!isOnSale);
        _canvasGroup.ForEach(group => group.Alpha = isOnSale ? 1 : _canvasOpacity);
    }
}
