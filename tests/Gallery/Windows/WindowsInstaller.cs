using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;
using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.Scenes;
using Orvat.Framework.Scenes.Impl;
using Orvat.Framework.Sound.Impl;
using Orvat.Framework.SystemMessages;
using Orvat.Framework.SystemMessages.Impl;
using Orvat.Framework.Tracker;
using Orvat.HollinOfUsko.Gui;
using Orvat.HollinOfUsko.Localization;

namespace Gallery.Windows;

/// <summary>Binds what windows need, and inert substitutes for the rest of the game.</summary>
public sealed class WindowsInstaller : ContextInstaller
{
    [Authored] private GuiResourcesProvider? _gui = null;
    [Authored] private InputResourcesProvider? _input = null;
    [Authored] private ScenesResourcesProvider? _scenes = null;
    [Authored] private SoundResourcesProvider? _sounds = null;
    [Authored] private LanguageMap? _languages = null;
    [Authored] private DevProtoLocale? _development = null;
    [Authored] private SystemMessagesResourcesProvider? _systemMessages = null;

    public override void InstallBindings()
    {
        Container.BindGui(_gui!);
        Container.BindTracker();
        Container.BindInput(_input!);
        Container.BindDraggableCamera();
        Container.BindHud();
        Container.BindAssetsModule();
        Container.BindScenesModule(_scenes);
        Container.BindSound(_sounds);
        Container.BindLocalization(_languages!, _development);
        Container.BindSystemMessages(_systemMessages!);
        Container.BindBubbleHints();
        BindLiveOpsModule();
    }

    private void BindLiveOpsModule() => Container.BindAll<MockLiveOpsActionLauncher>();
}
