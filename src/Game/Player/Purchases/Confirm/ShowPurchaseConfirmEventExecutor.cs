using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Shows all that was bought and not seen, one window after the other.</summary>
public sealed class ShowPurchaseConfirmEventExecutor : FrameworkBehaviour<InAppPurchasesModule>, IStoryPointEventExecutor
{
    [Inject] private InAppPurchasesModule _purchases = null!;
    [Inject] private HudController _hudController = null!;

    /// <summary>Stays meanwhile.</summary>
    [Authored] private HudState? _hudState = null;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => IsCompleted = false;

    public void StartEvent() => Show().Forget();

    private async ValueTask Show()
    {
        try
        {
            if (_hudState is not null)
                _hudController.SetupManualControlHudState(_hudState);
            await _purchases.ShowUndisplayedConfirmWindow();
        }
        finally
        {
            if (!IsDestroyed)
                _hudController.DisableManualControl();
            IsCompleted = true;
        }
    }
}
