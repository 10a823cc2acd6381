using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Shows all that was bought and not seen, one window after the other.</summary>
public sealed class ShowPurchaseConfirmEventExecutor : WindowStoryPointEventExecutor<InAppPurchasesModule>
{
    [Inject] private InAppPurchasesModule _purchases = null!;
    [Inject] private HudController _hudController = null!;

    /// <summary>Stays meanwhile.</summary>
    [Authored] private HudState? _hudState = null;

    protected override async Task Show(IDataProvider? data)
    {
        if (_hudState is not null)
            _hudController.SetupManualControlHudState(_hudState);
        try
        {
            await _purchases.ShowUndisplayedConfirmWindow();
        }
        finally
        {
            if (!IsDestroyed)
                _hudController.DisableManualControl();
        }
    }
}
