namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets a scene's services find its HUD.</summary>
public sealed class HudInstaller : ContextInstaller
{
    [Authored] private Hud _hud = null!;

    public override void InstallBindings() => Container.Bind<Hud>().ToInstance(_hud);
}
