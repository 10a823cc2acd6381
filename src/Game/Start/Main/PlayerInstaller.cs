/*
 * Binds storage, platforms and user first, then the save state, its elements and signals and its
 * fixes, each chain extending what the previous call returns.
 */
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.FixSaveState;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds the player and their save.</summary>
public sealed class PlayerInstaller : ContextInstaller
{
    public override void InstallBindings()
    {
        Container.BindPersistentStorage().BindPlatforms().BindUserModule();
        Container.BindSaveState().BindSaveStateElements().BindSaveSignals().BindFixSaveState();
    }
}
