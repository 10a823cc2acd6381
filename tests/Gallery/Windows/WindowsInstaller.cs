using Engine;
using Engine.Injection;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;

namespace Gallery.Windows;

/// <summary>Binds what windows need, and inert substitutes for the rest of the game.</summary>
public sealed class WindowsInstaller : ContextInstaller
{
    [Authored] private GuiResourcesProvider? _gui = null;

    public override void InstallBindings()
    {
        Container.BindGui(_gui!);
        BindInputModule();
        BindAssetsModule();
    }

    private void BindInputModule() => Container.BindAll<MockInput>();

    private void BindAssetsModule() => Container.BindAll<ContentAssets>();
}
