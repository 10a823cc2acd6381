using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Localization.Data;
using Orvat.HollinOfUsko.Settings;

namespace Game.Tests.Settings;

public sealed class SettingsTests : GameTest
{
    private static ISound Sound => Services.Resolve<ISound>();

    [Fact]
    public void ChoicesApplyAtOnceAndOutliveTheGame()
    {
        OpenSettings();
        PressBeside<SettingsSoundButton>();
        StartGame();
        OpenSettings();
        PressBeside<SettingsLanguageButton>();
        Host.StepUntil(() => Scenes.Active.Find<LanguageSelector>() is not null);
        Scenes.Active.Find<LanguageSelector>()!.SceneObject.GetComponentsInChildren<LanguageSelectToggle>().Single(toggle => toggle.Language == Language.De).SceneObject.RequireComponent<Toggle>().Click();
        Assert.Equal("Einstellungen", Title);
        Assert.Equal((false, true), (Sound.IsSoundEnabled.CurrentValue, Sound.IsMusicEnabled.CurrentValue));

        StartGame();
        OpenSettings();
        Assert.Equal("Einstellungen", Title);
        Assert.Equal((false, true), (Sound.IsSoundEnabled.CurrentValue, Sound.IsMusicEnabled.CurrentValue));
    }

    [Fact]
    public void TheLanguagesGoWithTheSettingsHoweverSoon()
    {
        OpenSettings();
        PressBeside<SettingsLanguageButton>();
        Press<OuterTapFocus>("Close");
        Host.Step(90);
        Assert.Null(Scenes.Active.Find<LanguageSelector>());
    }

    [Fact]
    public void ADamagedFileBeginsAnewInTheLanguageOfTheDevice()
    {
        File.WriteAllText(Path.Combine(OrvatDataPath.PersistentDataPath, "settings.json"), "not a message");
        Device.Language = "fr";
        StartGame();
        WaitForHome();
        Assert.Equal((int)Language.Fr, Services.Resolve<ILocalizer>().CurrentLanguageId.CurrentValue);
        Assert.True(Sound.IsSoundEnabled.CurrentValue);
    }

    private string Title => WaitFor<OuterTapFocus>().SceneObject.Find("Title/Label")!.RequireComponent<Text>().Value;

    private void OpenSettings()
    {
        WaitForHome();
        PressBeside<ShowSettingsWindowButton>();
    }
}
