using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.SideCharacterQuests.Impl;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;
using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.Loader.Impl;
using Orvat.Framework.Scenes.Impl;
using Orvat.Framework.Sound.Impl;
using Orvat.Framework.SystemMessages;
using Orvat.Framework.SystemMessages.Impl;
using Orvat.HollinOfUsko.Gui;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Main;

namespace Workbench.Windows;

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
    [Authored] private AssetReference<SideCharacterQuestsResourcesProvider> _sideStories = new();

    public override void InstallBindings()
    {
        Container.BindInterface(_gui!, _input!, _scenes, _languages!, _development);
        Container.BindDraggableCamera();
        Container.BindSound(_sounds);
        Container.BindSystemMessages(_systemMessages!);
        Container.BindBubbleHints();
        Container.BindAll<MockLiveOpsActionsLauncher>();
        Container.BindAsset(_sideStories);
    }
}
