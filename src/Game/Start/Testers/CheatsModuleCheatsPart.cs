using Orvat.Framework.Cheats;
using Orvat.Framework.Cheats.Impl;
using Orvat.Framework.Logger.Console;

namespace Orvat.HollinOfUsko.Cheats;

/// <summary>The panel's own page.</summary>
public sealed class CheatsModuleCheatsPart : BaseCheatsPartGeneric<CheatsModule>
{
    private const string Category = "CheatsModule";

    [Inject] private LoggerComponentCheatsPart _loggerComponentCheats = null!;

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Toggle(Category, "Show Cheat Button", Module.IsCheatsButtonVisible),
        Toggle(Category, "Change Cheats Components Visibility", Module.IsCheatsComponentsVisible),
        Button(Category, "Disable Functional For Tests", _loggerComponentCheats.ResetIsConsoleShowingDisabled),
    ];
}
