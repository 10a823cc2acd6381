using Engine.UI;
using Orvat.Framework.Sound.Impl;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.TapToSound.Impl;

namespace Game.Tests.Settings;

public sealed class TapToSoundTests : GameTest
{
    private static ISoundSettings Sound => Services.Resolve<ISoundSettings>();

    private static TapToSoundModule Offers => Services.Resolve<TapToSoundModule>();

    [Fact]
    public void ALevelWithoutSoundOffersItAndAPressSwitchesItOn()
    {
        WaitForHome();
        SwitchOff();
        PlayLevel();
        WaitForLevel();
        Host.StepUntil(() => Scenes.Active.Find<M3TapToSoundButton>() is not null, 30);
        Host.Step(60);
        Host.Input.Tap(PlaceOf(Scenes.Active.Find<M3TapToSoundButton>()!.SceneObject));
        Assert.Equal((true, true), (Sound.IsSoundEnabled.Value, Sound.IsMusicEnabled.Value));
        Host.StepUntil(() => Scenes.Active.Find<M3TapToSoundButton>() is null, 2);
    }

    [Fact]
    public void WhoIgnoresTheStorysOfferThreeTimesIsSparedTheNextTwo()
    {
        WaitForHome();
        Assert.False(IsOffered());
        SwitchOff();
        Assert.Equal([true, true, true, false, false, true], Enumerable.Range(0, 6).Select(_ => IsOffered()));
        Sound.IsMusicEnabled.Value = true;
        var save = Services.Resolve<ISaveStateProvider>().TapToSoundSave;
        Assert.Equal((0, 0), (save.ConsecutivelyIgnoredTapToSoundViewsCount, save.TapToSoundViewsToDisable));
    }

    private static void SwitchOff() => Sound.IsSoundEnabled.Value = Sound.IsMusicEnabled.Value = false;

    /// <summary>Shows the offer and takes it away while it still appears.</summary>
    private bool IsOffered()
    {
        Offers.ShowTapToSoundButton(Scenes.Active.Find<Canvas>()!.Transform);
        Host.Step(2);
        var isOffered = Scenes.Active.Find<TapToSoundButton>() is not null;
        Offers.HideTapToSoundButton();
        Host.StepUntil(() => Scenes.Active.Find<TapToSoundButton>() is null, 2);
        return isOffered;
    }
}
