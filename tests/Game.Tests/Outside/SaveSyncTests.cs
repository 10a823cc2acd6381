using Engine.UI;
using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.SaveSync;
using Orvat.DeveVudodad.SaveSync.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Localization;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.SaveSync;

/// <summary>One player, two computers, and a server that both know.</summary>
public sealed class SaveSyncTests : SharedServerTest
{
    private static string Explanation => Services.Resolve<ILocalization>().GetText("along_elsewhere");

    private static string? Hint => Scenes.Find("start")!.Find<PlayedElsewhereHint>()!.GetComponent<Text>()!.Value;

    private static int Coins => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue;

    private static int Crystals => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Crystal)!.Amount.CurrentValue;

    private static bool HasGoldTrack => Services.Resolve<ILiveOpsActionLauncher>().GetLaunchedLiveOpsAction<BattlePassAction>()!.IsPurchased;

    [Fact]
    public void TheFurtherGameGoesOn()
    {
        WaitForHome();
        StartAfterLevels(4);
        Restart();
        WaitForState(SaveSyncState.AuthedSynced);
        var reached = Stage;
        Assert.True(reached > 0);
        Write();

        // A new computer.
        DeleteSaves();
        Restart();
        WaitForState(SaveSyncState.AuthedSynced);
        Assert.Equal(reached, Stage);

        // A game that is further than the copy stays.
        WaitForHome();
        StartAfterLevels(1);
        Restart();
        WaitForState(SaveSyncState.AuthedSynced);
        Assert.True(Stage > reached);
        Assert.NotEqual(Explanation, Hint);

        // Whoever left a game here reads why it isn't that one any more.
        var further = Services.Resolve<ISaveStateProvider>().GetSave().Clone();
        further.Analytics.LevelPassed += 5;
        further.CurrentGameVersion = Device.ApplicationVersion;
        WriteCopy(JsonFormatter.Default.Format(further));
        Restart();
        WaitForState(SaveSyncState.AuthedSynced);
        Assert.Equal(Explanation, Hint);
    }

    [Fact]
    public void WhatWasBoughtAtTheOtherComputerIsThereOnce()
    {
        WaitForHome();
        StartAfterLevels(17);
        Restart();
        WaitForState(SaveSyncState.AuthedSynced);
        WaitForHome();
        var (coins, crystals) = (Coins, Crystals);
        Assert.False(HasGoldTrack);
        var copy = Services.Resolve<ISaveStateProvider>().GetSave().Clone();
        var date = Device.UtcNow;
        void Buy(string item, params TokenData[] tokens) =>
            copy.InApp.PurchasesLog.Add(new PurchaseRecord { OrvatItemId = item, PurchaseDate = Timestamp.FromDateTime(date = date.AddSeconds(1)), Tokens = { tokens } });
        Buy("help_coins");
        Buy("battle_pass_1");
        // More than is in the one at this computer.
        Buy("offer_pinata", new TokenData { TokenId = (int)TokenId.Crystal, Amount = 75 });
        WriteCopy(JsonFormatter.Default.Format(copy));

        // The first start ends before the shops are there.
        Restart();
        WaitForState(SaveSyncState.AuthedSynced);
        Restart();
        WaitForState(SaveSyncState.AuthedSynced);
        WaitForHome();
        var paid = Coins;
        Assert.True(paid > coins);
        Assert.Equal((true, crystals + 20 + 20 + 75), (HasGoldTrack, Crystals));
        Services.Resolve<ISaveStateProvider>().Save(Services.Resolve<ISaveStateProvider>().GetSave());
        Restart();
        WaitForState(SaveSyncState.AuthedSynced);
        WaitForHome();
        Assert.Equal((paid, true, crystals + 20 + 20 + 75), (Coins, HasGoldTrack, Crystals));
    }

    [Fact]
    public void NoCopyIsWrittenOverOneThatCameMeanwhile()
    {
        Restart();
        WaitForState(SaveSyncState.AuthedSynced);
        var further = Services.Resolve<ISaveStateProvider>().GetSave().Clone();
        further.Analytics.LevelPassed++;
        further.CurrentGameVersion = Device.ApplicationVersion;
        WriteCopy(JsonFormatter.Default.Format(further));
        Services.Resolve<ISaveEventDispatcher>().FireSaveSignal(SaveTrigger.M3SessionEnd);
        WaitForState(SaveSyncState.AuthedSyncedBadStorageVersion);
    }

    /// <summary>What is left of their game must not reach whoever plays next.</summary>
    [Fact]
    public void WhoLeavesForAnotherPlayerWritesNoCopy()
    {
        Restart();
        WaitForState(SaveSyncState.AuthedSynced);
        WaitForHome();
        Write();
        var copy = CopyServerFile();
        Services.Resolve<ISaveStateProvider>().StopWriting();
        Services.Resolve<ISaveStateProvider>().GetSave().Analytics.LevelPassed++;
        bool? isWritten = null;
        Services.Resolve<ISaveSyncModule>().OnSendSave += answer => isWritten = answer;
        Services.Resolve<ISaveEventDispatcher>().FireSaveSignal(SaveTrigger.M3SessionEnd);
        Services.Resolve<ISaveEventDispatcher>().FireSaveSignal(SaveTrigger.DeleteAccount);
        Host.Step(60);
        Assert.Equal((false, copy), (isWritten, CopyServerFile()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatWasPaidOrTakenBackElsewhereStaysSo(bool isUsedLocalSave)
    {
        var (local, remote) = (new SaveState { InApp = new(), DeleteAccountSave = new() }, new SaveState { InApp = new(), DeleteAccountSave = new() });
        var (chosen, other) = isUsedLocalSave ? (local, remote) : (remote, local);
        chosen.DeleteAccountSave.Add("ticket");
        other.DeleteAccountSave.Add(chosen.DeleteAccountSave.Records[0].Clone());
        other.DeleteAccountSave.Cancel("ticket");
        other.InApp.AddGrantedTransaction("transaction");
        foreach (var action in new ISyncAction[] { new DeleteAccountSyncAction(), new MergePurchasesSyncAction() })
            action.Execute(local, remote, isUsedLocalSave);
        Assert.True(Assert.Single(chosen.DeleteAccountSave.Records).IsCanceled);
        Assert.Equal("transaction", Assert.Single(chosen.InApp.GrantedTransactions));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("newer version")]
    [InlineData("no JSON")]
    public void ABadCopyLeavesTheGameAlone(string copy)
    {
        Host.ThrowsLoggedExceptions = false;
        Restart();
        WaitForState(SaveSyncState.AuthedSynced);
        if (copy == "newer version")
        {
            var save = Services.Resolve<ISaveStateProvider>().GetSave().Clone();
            save.CurrentGameVersion = "99.0.0";
            save.Analytics.LevelPassed = 50;
            copy = JsonFormatter.Default.Format(save);
        }
        WriteCopy(copy);
        var coins = Coins;
        Services.Resolve<ITokens>().CreateTransaction((int)TokenId.Coin, 5, "test");
        Services.Resolve<ISaveStateProvider>().Save(Services.Resolve<ISaveStateProvider>().GetSave());
        Restart();
        WaitForState(SaveSyncState.Authed);
        Assert.Equal(coins + 5, Coins);
        // Nor is it written over: another version may still read it.
        Write();
        Assert.Equal(SaveSyncState.Authed, Services.Resolve<ISaveSyncModule>().State);
    }

    [Theory]
    [InlineData("1.10.0", "1.9.9", 1)]
    [InlineData("2.0.0", "2.0.0", 0)]
    [InlineData("1.2.3", "1.3.0", -1)]
    public void VersionsAreComparedByNumbers(string one, string other, int expected) =>
        Assert.Equal(expected, GameVersion.Parse(one).CompareTo(GameVersion.Parse(other)));

    private void WriteCopy(string text)
    {
        var client = Services.Resolve<Orvat.DeveVudodad.Nakama.INakamaModule>().ClientApi;
        var writing = client.WriteStorageObjectsAsync(new Nakama.WriteStorageObject { Collection = "saves", Key = "savegame", Value = text });
        WaitForReal(() => writing.IsCompleted);
        Assert.True(writing.Result.Success);
    }

    private static void DeleteSaves()
    {
        foreach (var folder in Directory.GetDirectories(Folders.PersistentData, "Saves", SearchOption.AllDirectories))
            Directory.Delete(folder, recursive: true);
    }
}
