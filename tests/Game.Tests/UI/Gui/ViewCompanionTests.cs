/*
 * Tests two companions that sit beside a view's tween and act when it shows or hides: one hides it
 * after a delay, the other plays and stops sounds and music. Both tests drive a view through the
 * host's steps. ReadView puts the companion under test into the same small window.
 */
using Engine.Injection;
using NSubstitute;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Sound.Impl;

namespace Game.Tests.Gui;

public sealed class ViewCompanionTests : WindowTest
{
    [Fact]
    public void ANoticeGoesByItselfOnceForEachTimeItCame()
    {
        var view = Container.Resolve<IGui>().CreateView(ReadView("<ViewHider _hideAfterTimeInSeconds=\"true\" _timeDelay=\"0.5\" />"));
        view.Show();
        Host.Step(20);
        view.Hide();
        view.Show();
        // The first showing began 52 steps ago once these are done; its countdown must not end the
        // second one.
        Host.Step(32);
        Assert.Equal(ViewState.Visible, view.State.CurrentValue);
        Host.Step(40);
        Assert.Equal(ViewState.Invisible, view.State.CurrentValue);
    }

    [Fact]
    public void AViewIsHeardAsItComesAndGoes()
    {
        var heard = new List<string>();
        var sound = Substitute.For<ISound>();
        sound.When(it => it.PlaySound(Arg.Any<ISoundData>())).Do(call => heard.Add(((SoundData)call.Arg<ISoundData>()).Id));
        sound.When(it => it.StopSound(Arg.Any<ISoundData>(), true)).Do(call => heard.Add($"no {((SoundData)call.Arg<ISoundData>()).Id}"));
        sound.When(it => it.PlayMusic(Arg.Any<IMusicData>())).Do(_ => heard.Add("music"));
        sound.When(it => it.StopMusic(Arg.Any<IMusicData>())).Do(_ => heard.Add("no music"));
        // A container under the shared one, so that only what is made through it gets the
        // recording sound.
        var container = new Container(Container);
        container.Bind<ISound>().ToInstance(sound);
        var view = container.Create(ReadView("""
            <ViewSoundPlayer _musicData="sounds/meadow" _needStopShowingSoundOnHide="true">
              <_showingSoundData><Item viewSoundData="sounds/open" /><Item viewSoundData="sounds/coin" soundDelay="5" /></_showingSoundData>
              <_hidingSoundData><Item viewSoundData="sounds/close" /><Item viewSoundData="sounds/tap" soundDelay="1" /></_hidingSoundData>
            </ViewSoundPlayer>
            """)).RequireComponent<TweenView>();
        // This view is not made through IGui, so the test sets its first state itself.
        view.Init(ViewState.Invisible);
        view.Show();
        Host.Step(60);
        Assert.Equal(["sounds/open", "music"], heard);
        heard.Clear();
        view.Hide();
        Host.Step(120);
        // Hiding stops both showing sounds, even the coin that was still waiting for its delay of
        // 5. The tap, delayed by 1, is not expected at all.
        Assert.Equal(["no sounds/open", "no sounds/coin", "sounds/close", "no music"], heard);
    }

    private SceneObject ReadView(string companion) =>
        Read("view", $"<Rect><CanvasGroup /><TweenView onShowAnimation=\"tweens/window/show\" onHideAnimation=\"tweens/window/hide\" />{companion}</Rect>");
}
