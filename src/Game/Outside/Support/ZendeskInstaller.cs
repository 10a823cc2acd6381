using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.DeleteAccount.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Help can be asked for, and given up, before the game itself is there.</summary>
public sealed class ZendeskInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<ZendeskProvider> _windows = new();
    [Authored] private AssetReference<ZendeskCustomDataResourcesProvider> _customData = new();

    public override void InstallBindings()
    {
        Container.BindEvent<ZendeskTicketSignal>(signal => new ZendeskTicket(signal.IssueType, signal.Tags, signal.ShortTags));
        Container.BindEvent<SupportSignal>(signal => new DlgSupport(signal.StepTime, signal.Exit, signal.Error));
        Container.BindAsset(_windows);
        Container.BindAsset(_customData);
        Container.Bind<IZendeskConfig>().ToMethod(services => services.Resolve<RemoteConfig>().ZendeskConfig ?? new ZendeskConfig());
        Container.Bind<IHelpDesk>().ToMethod(FindDesk);
        Container.Bind<LetterArchive>();
        Container.BindAll<ZendeskModule>();
        Container.BindAll<DeleteAccountModule>();
    }

    private static IHelpDesk FindDesk(Container services)
    {
        var config = services.Resolve<IZendeskConfig>();
        return config.Address.Length > 0 && SafeAddress.IsSafe(config.Address, "#Zendesk#") ? new WebHelpDesk(config) : new Letterbox();
    }
}

/// <summary>For what needs home.</summary>
public sealed class ZendeskMainInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        Container.BindAll<ZendeskRequestByLoadSceneUpdater>().Later();
        Container.BindCheatsPart<ZendeskCheatsPart>();
        Container.BindCheatsPart<DeleteAccountCheatsPart>();
    }
}

/// <summary>Looks for answers at the start, and whenever the player comes home.</summary>
public sealed class ZendeskRequestByLoadSceneUpdater(IScenes scenes, IZendeskModule module) : IInitializable, IDisposable
{
    public void Initialize()
    {
        // Who comes back from a level finds home without the city's own doing.
        scenes.OnLoadLevelComplete += UpdateRequests;
        module.UpdateRequests();
    }

    public void Dispose() => scenes.OnLoadLevelComplete -= UpdateRequests;

    private void UpdateRequests(ISceneLoadData scene) => module.UpdateRequests();
}

/// <summary>Spares testers a help desk.</summary>
public sealed class ZendeskCheatsPart(IHelpDesk desk) : BaseCheatsPartGeneric<ZendeskModule>
{
    [Cheat("Show help", "System/Support")]
    public void Show() => Module.InstantiateZendeskMenu().Forget();

    [Cheat("Answer the last letter", "System/Support", ViewType = CheatViewType.Input)]
    public void Answer(string text)
    {
        if (desk is not Letterbox letterbox || !letterbox.Answer(text.Length > 0 ? text : "Thank you! We have found it."))
            Log.Warning("#Zendesk# There is no letter to answer");
        Module.UpdateRequests();
    }
}
