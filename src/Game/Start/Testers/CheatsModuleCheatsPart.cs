using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Cheats;
using Orvat.Framework.Cheats.Impl;
using Orvat.Framework.Logger.Console;

namespace Orvat.HollinOfUsko.Cheats;

/// <summary>The panel's own page.</summary>
public sealed class CheatsModuleCheatsPart : BaseCheatsPartGeneric<CheatsModule>
{
    private const string Category = "CheatsModule";

    [Inject] private LoggerComponentCheatsPart _loggerComponentCheats = null!;
    [Inject(Optional = true)] private LiveOpsActionsLauncher? _launcher = null;

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Toggle(Category, "Show Cheat Button", Module.IsCheatsButtonVisible),
        Toggle(Category, "Change Cheats Components Visibility", Module.IsCheatsComponentsVisible),
        Button(Category, "Disable Functional For Tests", DisableFunctional),
    ];

    /// <summary>Nothing but the game itself comes between a tester and what they try out. The second time it all may come again.</summary>
    private void DisableFunctional()
    {
        _loggerComponentCheats.ResetIsConsoleShowingDisabled();
        if (_launcher is null)
            return;
        _launcher.IsLaunchDisabledByCheatButton = !_launcher.IsLaunchDisabledByCheatButton;
        _launcher.LaunchedActions.ToList().ForEach(action => action.Finish());
    }
}
