using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Shows all that was bought and not seen, one window after the other.</summary>
public sealed class ShowPurchaseConfirmEventExecutor : FrameworkBehaviour<InAppPurchasesModule>, IStoryPointEventExecutor
{
    [Inject] private InAppPurchasesModule _purchases = null!;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => IsCompleted = false;

    public void StartEvent() => Show().Forget();

    private async ValueTask Show()
    {
        try
        {
            await _purchases.ShowUndisplayedConfirmWindow();
        }
        finally
        {
            IsCompleted = true;
        }
    }
}
