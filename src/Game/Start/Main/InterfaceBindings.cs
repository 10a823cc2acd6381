/*
 * Gathers in one call the bindings for signals, assets, windows, tracking, input, scenes and
 * texts, so that an installer has only to supply the data. PreloaderInstaller calls it with its
 * authored assets and a section of the remote configuration.
 */
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;
using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.Scenes;
using Orvat.Framework.Scenes.Impl;
using Orvat.Framework.Tracker;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Main;

public static class InterfaceBindings
{
    /// <summary>Binds what every scene with windows needs. The language is up to the settings, which are bound elsewhere.</summary>
    public static void BindInterface(
        this Container container, GuiResourcesProvider gui, InputResourcesProvider input, ScenesResourcesProvider? scenes,
        LanguageMap languages, DevProtoLocale? developmentLocale, AssetsRemoteConfig? packs = null)
    {
        // The signals come first, so that they are declared before any module below is bound.
        container.BindGameSignals();
        container.BindAssetsModule(packs);
        container.BindGui(gui);
        container.BindTracker();
        container.BindInput(input);
        // Null for scenes, developmentLocale or packs is allowed and goes on unchanged; the module
        // that receives it deals with it.
        container.BindScenesModule(scenes);
        container.BindLocalization(languages, developmentLocale);
    }
}
