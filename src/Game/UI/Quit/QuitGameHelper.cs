/*
 * Opens the exit window on request and refuses a second request while the first is still being
 * shown. The window's template comes from the bound QuitGameResourceProvider.
 */
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.EscapeController;

public interface IQuitGame
{
    /// <summary>Asks the player whether to quit; false while they are being asked.</summary>
    bool TryShowQuitGameScreen();
}

public sealed class QuitGameResourceProvider : DataAsset
{
    public TemplateReference ExitWindow { get; set; } = new();
}

/// <inheritdoc cref="IQuitGame"/>
public sealed class QuitGameHelper(IViewStack viewStack, QuitGameResourceProvider resources) : IQuitGame
{
    private bool _isWindowOpen;

    public bool TryShowQuitGameScreen()
    {
        if (_isWindowOpen)
            return false;
        Ask().Forget();
        return true;
    }

    private async ValueTask Ask()
    {
        // Runs before the first await, thus before TryShowQuitGameScreen returns, so a second call
        // right after it already gets false. The finally clears it even if showing fails, or the
        // player could never be asked again.
        _isWindowOpen = true;
        try
        {
            await viewStack.ShowView(new ViewData(resources.ExitWindow, LayersId.Tutorial));
        }
        finally
        {
            _isWindowOpen = false;
        }
    }
}
