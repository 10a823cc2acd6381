using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.SyncData;

/// <summary>Documents in place of the built-in ones: what a server would send, tried without one.</summary>
public sealed class SyncDataCheatsPart : BaseCheatsPartGeneric<StorageDataManager>
{
    private const string Category = "Tech/User/Documents";
    private const string TestersHash = "testers";

    [Inject] private Balance.Data.BalanceData _balance = null!;

    [Inject(Optional = true)] private IAssetsManifestProvider? _packs = null;

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button(Category, "Keep this balance (RESTART APP)", () => Store(() => Module.BalanceProtoData?.SetSyncData(_balance, TestersHash))),
        Button(Category, "Keep this list of packs (RESTART APP)", () => Store(() => Module.AssetsManifestJsonData?.SetSyncData(_packs?.GetManifest() ?? new Manifest(), $"{TestersHash}-packs"))),
        Button(Category, "Use the built-in documents (RESTART APP)", () => Store(() =>
        {
            Module.BalanceProtoData?.ClearSyncData();
            Module.QuestTreeProtoData?.ClearSyncData();
            Module.ConfigProtoData?.ClearSyncData();
            Module.AssetsManifestJsonData?.ClearSyncData();
        })),
    ];

    private static void Store(Action change)
    {
        change();
        Engine.Scenes.Load(0);
    }
}
