using Engine.Injection;
using Orvat.Framework.Logger;
using Orvat.HollinOfUsko.Saves;
using Workbench;

namespace Game.Tests.Main;

/// <summary>Whatever lies in the player's folders, the game begins, and saves again.</summary>
public sealed class DamagedDataTests : HostTest
{
    public DamagedDataTests()
    {
        WorkbenchComponents.Use();
        Host.ThrowsLoggedExceptions = false;
    }

    [Theory]
    [InlineData("")]
    [InlineData("logs")]
    [InlineData("Users")]
    [InlineData("Users/MetaData")]
    public void AFileThatDoesNotBelongThere(string path)
    {
        var file = Path.TrimEndingDirectorySeparator(Path.Combine(Folders.PersistentData, Device.ApplicationId, path));
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, "../what is this?");

        FrontDoor.Enter(Host);
        Host.StepUntil(() => Scenes.Find("city") is not null, 20);

        var saves = SceneContext.Latest!.Container.Resolve<ISaveStateProvider>();
        Assert.True(saves.Save(saves.GetSave()));
        Assert.True(Directory.Exists(new FileLoggerOptions().Directory));
    }
}
