using Engine;
using Engine.Injection;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;
using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.Scenes;
using Orvat.Framework.Tracker;

namespace Gallery.Windows;

/// <summary>Binds what windows need, and inert substitutes for the rest of the game.</summary>
public sealed class WindowsInstaller : ContextInstaller
{
    [Authored] private GuiResourcesProvider? _gui = null;
    [Authored] private InputResourcesProvider? _input = null;

    public override void InstallBindings()
    {
        Container.BindGui(_gui!);
        Container.BindInput(_input!);
        Container.BindDraggableCamera();
        Container.BindHud();
        Container.BindScenesModule(null);
        BindAssetsModule();
        BindTracker();
    }

    private void BindAssetsModule() => Container.BindAll<AssetsDatabaseProvider>();

    private void BindTracker() => Container.BindAll<MockTracker>();
}
