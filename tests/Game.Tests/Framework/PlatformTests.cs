using Engine.Injection;
using Engine.UI;
using Orvat.Framework.Platforms;

namespace Game.Tests.Framework;

public sealed class PlatformTests : HostTest
{
    [Fact]
    public void TokensAreNeverStoredAsTheyAre()
    {
        var storage = new Container().BindPersistentStorage().Resolve<IPersistentStorage>();
        Assert.Equal("", storage.GetItem("token"));
        storage.UpsertItem("token", "a secret");
        storage.UpsertItem("nothing", null);
        Host.Step();

        Assert.Equal(("a secret", ""), (storage.GetItem("token"), storage.GetItem("nothing")));
        Assert.DoesNotContain(Directory.GetFiles(Folders.Root, "*", SearchOption.AllDirectories), path => File.ReadAllText(path).Contains("a secret"));
        storage.RemoveItem("token");
        Assert.Equal("", storage.GetItem("token"));
    }

    [Theory]
    [InlineData("{0F8FAD5B-D9CB-469F-A165-70867728950E}", "0f8fad5b-d9cb-469f-a165-70867728950e")]
    // The digest of "abc" is 900150983cd24fb0d6963f7d28e17f72.
    [InlineData("abc", "98500190-d23c-b04f-d696-3f7d28e17f72")]
    public void AnyDeviceIdCanTakeTheFormOfAGuid(string id, string guid) => Assert.Equal(guid, new IDeviceId.GuidFrom(new FixedId(id)).Value());

    [Theory]
    [InlineData("0F8fad5b-d9cb-469f-a165-70867728950e", true)]
    [InlineData("{0f8fad5b-d9cb-469f-a165-70867728950e}", false)]
    [InlineData("0f8fad5b-d9cb-469f-a165-70867728950e\n", false)]
    [InlineData("0f8fad5bd9cb469fa16570867728950e", false)]
    [InlineData(null, false)]
    public void KnowsGuidsWithHyphens(string? text, bool expected) => Assert.Equal(expected, GuidUtils.IsGuidTypeD(text));

    [Fact]
    public void MeasuresTheScreen()
    {
        var screen = new Container().BindPlatforms().Resolve<IScreenDataInitializer>();
        Device.Dpi = 0;
        Assert.Equal(Screen.Size.Length() / 96, screen.GetScreenData().ScreenSizeInch, 0.001f);
        Assert.Single(Host.LogLines);
        Device.Dpi = 192;
        Assert.Equal(Screen.Size.Length() / 192, screen.GetScreenData().ScreenSizeInch, 0.001f);
    }

    [Fact]
    public void ThePlayersAnswerClosesTheDialog()
    {
        new SceneObject("events").AddComponent<EventSystem>();
        var answers = new List<string>();
        NativeDialog.OpenDialog("Do you like it?", "Tell others.", "Not now", "Never", "Rate it", null, () => answers.Add("never"), () => answers.Add("rate"));
        Host.Step(2);
        var dialog = Scenes.Active.Find<MobileDialogNeutral>()!;
        var button = dialog.SceneObject.GetComponentsInChildren<Text>().Single(text => text.Value == "Rate it");

        Host.Input.Tap(new Vector2(button.Transform.Position.X, button.Transform.Position.Y));

        Assert.True(dialog.IsDestroyed);
        Assert.Equal(["rate"], answers);
    }

    [Fact]
    public void EscapeLeavesTheDialogUnansweredAndNothingBehindItHears()
    {
        var answers = new List<string>();
        var isHeardBehind = false;
        using var behind = FrameLoop.Subscribe(FramePhase.Update, () => isHeardBehind |= Input.WentDown(Key.Escape), order: -1);
        NativeDialog.OpenDialog("Do you like it?", "Tell others.", "Not now", "Never", "Rate it", () => answers.Add("later"), () => answers.Add("never"), () => answers.Add("rate"));
        Host.Step(2);

        Host.Input.Press(Key.Escape);

        Assert.Null(Scenes.Active.Find<MobileDialogNeutral>());
        Assert.Empty(answers);
        Assert.False(isHeardBehind);
    }

    private sealed class FixedId(string id) : IDeviceId
    {
        public string Value() => id;
    }
}
