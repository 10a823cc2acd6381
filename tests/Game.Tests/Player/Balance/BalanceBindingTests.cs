using Engine.Injection;
using Google.Protobuf;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.Balance.Impl;
using Orvat.HollinOfUsko.SyncData;

namespace Game.Tests.Balance;

/// <summary>Which balance the game uses: the server's if it can be read.</summary>
public sealed class BalanceBindingTests : HostTest
{
    private const int BuiltInCoins = 1000;
    private const int Coin = (int)TokenId.Coin;

    private readonly IPersistentDataPathManager _paths;
    private readonly Container _container = new();

    public BalanceBindingTests()
    {
        _container.Bind<IPersistentDataPathManager>().To<Orvat.Framework.User.Impl.PersistentDataPathManager>();
        _container.BindAll<StorageDataManager>();
        _container.BindBalance(Assets.Load<ProtoBalance>("balance/built-in")!);
        _paths = _container.Resolve<IPersistentDataPathManager>();
        _paths.SaveMetadata("someone");
    }

    [Theory]
    [InlineData("""{"syncDataMetaById": {"balance": {"hash": "new"}}}""", true, 7, 0)]
    [InlineData("""{"syncDataMetaById": {"balance": {"hash": "new"}}}""", false, BuiltInCoins, 1)]
    [InlineData("""{"syncDataMetaById": {"balance": {"hash": "damaged"}}}""", true, BuiltInCoins, 1)]
    [InlineData("""{"syncDataMetaById": {"balance": {"hash": "emptied"}}}""", true, BuiltInCoins, 1)]
    [InlineData("""{"syncDataMetaById": {"balance": {"hash": "../../new"}}}""", true, BuiltInCoins, 1)]
    [InlineData("""{"syncDataMetaById": {}}""", true, BuiltInCoins, 0)]
    [InlineData("no list", true, BuiltInCoins, 1)]
    public void TheServersBalanceCountsIfItCanBeRead(string list, bool isThere, int coins, int errors)
    {
        File.WriteAllText(Path.Combine(_paths.PersistentDataPath, "DataStorageMeta"), list);
        if (isThere)
        {
            var balance = Assets.Load<ProtoBalance>("balance/built-in")!.LoadData()!;
            balance.Tokens.BalanceMap[Coin].DefaultAmount = 7;
            File.WriteAllBytes(Path.Combine(_paths.CacheDataPath, "new"), balance.ToByteArray());
            File.WriteAllText(Path.Combine(_paths.CacheDataPath, "damaged"), "no balance");
            File.WriteAllText(Path.Combine(_paths.CacheDataPath, "emptied"), "");
        }
        _container.Resolve<StorageDataManager>().CreateDataStorage();

        var tokens = _container.Resolve<ITokensBalancePart>();
        Assert.Equal(coins, tokens.GetBalanceItemById(Coin).DefaultAmount);
        Assert.Same(_container.Resolve<BalanceData>().Tokens, tokens);
        Assert.Equal(errors, Host.LogLines.Count(line => line.StartsWith("Error")));
    }

    [Fact]
    public void WhatTheServerSendsHoldsFromThenOn()
    {
        var storage = _container.Resolve<StorageDataManager>();
        storage.CreateDataStorage();
        foreach (var (amount, hash) in ((int, string)[])[(7, "one"), (8, "two")])
        {
            var balance = Assets.Load<ProtoBalance>("balance/built-in")!.LoadData()!;
            balance.Tokens.BalanceMap[Coin].DefaultAmount = amount;
            storage.BalanceProtoData!.SetSyncData(balance, hash);
        }
        storage.ClearStorage();
        Assert.Equal("two", Path.GetFileName(Assert.Single(Directory.GetFiles(_paths.CacheDataPath))));

        storage.CreateDataStorage();
        Assert.Equal(8, storage.BalanceProtoData!.LoadSyncData()!.Tokens.BalanceMap[Coin].DefaultAmount);
        Assert.False(SyncDataValidator.IsSyncDataInvalid(storage.BalanceProtoData!, "two", isHashDataSetValid: true));
        Assert.True(SyncDataValidator.IsSyncDataInvalid(storage.BalanceProtoData!, "three", isHashDataSetValid: true));
        // The server has nothing of its own any more.
        Assert.True(SyncDataValidator.IsSyncDataInvalid(storage.BalanceProtoData!, "", isHashDataSetValid: true));
        Assert.Null(storage.BalanceProtoData!.LoadSyncData());
    }
}
