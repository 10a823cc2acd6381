using Orvat.DeveVudodad.Nakama.Impl;
using Orvat.DeveVudodad.SaveSync.Impl;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.Framework.Loader;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.DeveVudodad.SaveSync;

public sealed class SaveSyncInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        Container.BindSaveSyncEvents();
        Container.Bind<ISaveSyncConfig>().ToMethod(services => services.Resolve<RemoteConfig>().SaveSyncConfig ?? new SaveSyncConfig());
        Container.BindAll<LocalCopies>();
        Container.BindAll<SaveSyncModule>();
        Container.Bind<IPostSyncActions>().To<PostSyncActions>();
        Container.BindAll<MergePurchasesSyncAction>();
        Container.BindAll<DeleteAccountSyncAction>();
        Container.BindAll<SessionGuidSyncAction>();
        Container.BindAll<PushNotificationsPermissionSyncAction>();
        Container.BindAll<UssStateAnalyticsReceiver>();
        Container.BindAll<AdPlacementsRolloutUssReceiver>();
        // Behind the one that writes the file.
        Container.BindSignal<SaveSignal, SaveSyncModule>((module, signal) => module.OnGetSaveSignalHandler(signal));
        Container.BindSignal<OnLoadCompleteSignal, SaveSyncModule>((module, _) => module.CatchUpAsync().Forget());
    }
}

/// <summary>For what needs shops and calendar.</summary>
public sealed class SaveSyncMainInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<SetPurchasesOrvatItemIdSyncAction>();
        Container.BindAll<PurchasesMerger>();
        Container.BindCheatsPart<SaveSyncModuleCheatsPart>();
        Container.BindCheatsPart<ServerCheatsPart>();
    }
}
