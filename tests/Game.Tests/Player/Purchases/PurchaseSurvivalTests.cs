using System.Diagnostics;
using Engine.Injection;
using Orvat.Framework.User;
using SaveWriter;

namespace Game.Tests.Purchases;

/// <summary>Whenever the game ends, nothing that was paid for is lost, and nothing is given twice.</summary>
public sealed class PurchaseSurvivalTests : HostTest
{
    private static readonly int Kills = Environment.GetEnvironmentVariable("CI") == "true" ? 200 : 5;

    [Fact]
    public void AKilledGameKeepsItsPurchases()
    {
        for (var kill = 0; kill < Kills; kill++)
        {
            using (var game = StartGame())
            {
                Assert.Equal("bought", game.StandardOutput.ReadLine());
                Thread.Sleep(Random.Shared.Next(60));
                game.Kill();
                game.WaitForExit();
            }
            var customer = new Customer(Host);
            Assert.Equal(0, WillingStore.PaidCount);
            Assert.Equal(customer.CrystalsAtFirst + WillingStore.FinishedCount * customer.CrystalsInPack, customer.Crystals);
            Scenes.CloseAll();
        }
    }

    [Fact]
    public void WhatCannotBeSavedIsHandedOutByTheNextGame()
    {
        Host.ThrowsLoggedExceptions = false;
        var customer = new Customer(Host);
        var saves = SceneContext.Latest!.Container.Resolve<IPersistentDataPathManager>().SavesStoragePath;
        if (Directory.Exists(saves))
            Directory.Delete(saves, recursive: true);
        File.WriteAllText(saves, "in the way");
        customer.Buy();
        Assert.Equal((1, 0), (WillingStore.PaidCount, WillingStore.FinishedCount));

        Scenes.CloseAll();
        File.Delete(saves);
        customer = new Customer(Host);
        Assert.Equal((0, 1), (WillingStore.PaidCount, WillingStore.FinishedCount));
        Assert.Equal(customer.CrystalsAtFirst + customer.CrystalsInPack, customer.Crystals);
    }

    private static Process StartGame()
    {
        var start = new ProcessStartInfo("dotnet", [typeof(Customer).Assembly.Location, Folders.Root, "buy"]) { RedirectStandardOutput = true };
        // What it leaves behind goes with this test.
        start.Environment["TMPDIR"] = Folders.Root;
        return Process.Start(start)!;
    }
}
