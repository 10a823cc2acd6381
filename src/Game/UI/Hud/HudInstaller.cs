namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets a scene's services and cut scenes find its HUD.</summary>
public sealed class HudInstaller : ContextInstaller
{
    [Authored] private Hud _hud = null!;
    [Authored] private HudController _hudController = null!;

    public override void InstallBindings()
    {
        Container.Bind<Hud>().ToInstance(_hud);
        Container.Bind<HudController>().ToInstance(_hudController);
    }
}
