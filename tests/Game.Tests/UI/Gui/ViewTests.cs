/*
 * Runs views and parts with half-second animations on a headless host and looks at them midway.
 * The content folder holds small templates for several ways to animate: tweens, clips, timelines
 * and a state machine. Views are judged by their state and whether their object is active, parts
 * by the task that Show or Hide returns and by the position of the object. Half a second takes
 * more than 25 steps and at most 35, so 10 steps stop inside an animation and 40 lie past its end.
 */
using Orvat.Framework.Gui;

namespace Game.Tests.Gui;

/// <summary>Views that take their time: their animations last half a second.</summary>
public sealed class ViewTests : IDisposable
{
    /// <summary>
    /// The placeholder is the x to move to: 10 for showing, 0 for hiding, so a position between
    /// them means a movement was caught midway.
    /// </summary>
    private const string Slide = """<TweenSequenceData><LocalMove points="{0} 0 0" time="0.5"/></TweenSequenceData>""";

    /// <summary>
    /// The idle tween moves y while the others move x, so the tests can tell them apart.
    /// </summary>
    private readonly TestContent _content = new(
        ("empty.xml", "<Scene/>"),
        ("show.xml", string.Format(Slide, "10")),
        ("hide.xml", string.Format(Slide, "0")),
        ("idle.xml", """<TweenSequenceData><LocalMoveY points="0, 1" time="0.1"/></TweenSequenceData>"""),
        ("tween.xml", """<Object><TweenView onShowAnimation="show" onHideAnimation="hide"/></Object>"""),
        ("repeat.xml", """<Object><RepeatableTweenView onShowAnimation="show" _canRepeat="Show"/></Object>"""),
        ("part.xml", """
            <Object name="Part">
              <PartHolder><_part><AnimatedTweenView _transform="#Part" _onShowAnimation="show" _onHideAnimation="hide" _onIdleAnimation="idle" _isIdleAnimationLooped="true"/></_part></PartHolder>
            </Object>
            """),
        ("clips.xml", """
            <Object name="Part">
              <ClipPlayer/>
              <PartHolder><_part><AnimatedStandardView _targetAnimation="#Part" _onShowAnimation="clip" _onHideAnimation="clip"/></_part></PartHolder>
            </Object>
            """),
        ("timelines.xml", """
            <Object name="Part">
              <TimelinePlayer/>
              <PartHolder><_part><AnimatedSequenceAssetsView _targetPlayer="#Part" _onShowAnimation="timeline" _onHideAnimation="timeline"/></_part></PartHolder>
            </Object>
            """),
        ("players.xml", """
            <Object name="Part">
              <TimelinePlayer timeline="timeline"/>
              <PartHolder><_part><AnimatedSequencePlayersView _showPlayer="#Part" _hidePlayer="#Part"/></_part></PartHolder>
            </Object>
            """),
        ("timeline.xml", """<Timeline length="0.5"/>"""),
        ("clip.xml", """<AnimationClip length="0.5"/>"""),
        ("machine.xml", """
            <StateMachine>
              <states><MachineState name="Rest"/><MachineState name="Open" clip="clip"/><MachineState name="Shut" clip="clip"/></states>
              <transitions>
                <StateTransition to="Open"><conditions><StateCondition parameter="open" value="1"/></conditions></StateTransition>
                <StateTransition to="Shut"><conditions><StateCondition parameter="shut" value="1"/></conditions></StateTransition>
              </transitions>
            </StateMachine>
            """),
        ("animated.xml", """<Object><Animator machine="machine"/><AnimationView _showTriggerName="open" _hideTriggerName="shut"/></Object>"""));

    private readonly HeadlessHost _host;

    public ViewTests()
    {
        // The field initializer has already made the content, whose folder the host is given here.
        _host = new HeadlessHost(SourceFolder.Index(_content.Folder));
        _host.Load("empty");
    }

    public void Dispose()
    {
        // In reverse order of creation, as the host was built on the content's folder.
        _host.Dispose();
        _content.Dispose();
    }

    /// <summary>
    /// The second Show in a row changes nothing. The object stays active while it hides and is
    /// switched off only at Invisible, and Show in the middle of hiding turns it back.
    /// </summary>
    [Theory]
    [InlineData("tween")]
    [InlineData("animated")]
    public void AViewChangesItsMindAtAnyMoment(string template)
    {
        var view = Create<IInitializableView>(template);
        view.Init(ViewState.Invisible);
        Assert.Equal((ViewState.Invisible, false), StateOf(view));
        view.Show();
        view.Show();
        _host.Step(10);
        Assert.Equal((ViewState.Showing, true), StateOf(view));
        view.Hide();
        _host.Step(10);
        Assert.Equal((ViewState.Hiding, true), StateOf(view));
        view.Show();
        _host.Step(40);
        Assert.Equal((ViewState.Visible, true), StateOf(view));
        view.Hide();
        _host.Step(40);
        Assert.Equal((ViewState.Invisible, false), StateOf(view));
    }

    /// <summary>
    /// The view is already visible, yet Show starts it over, as _canRepeat names Show.
    /// </summary>
    [Fact]
    public void ARepeatableViewShowsItselfAgain()
    {
        var view = Create<IInitializableView>("repeat");
        view.Init(ViewState.Visible);
        view.Show();
        Assert.Equal(ViewState.Showing, view.State.CurrentValue);
        _host.Step(40);
        Assert.Equal(ViewState.Visible, view.State.CurrentValue);
    }

    /// <summary>
    /// Show is left to run out: unfinished after 25 steps, done after 35. Hide is cut off by
    /// DisableView after 5, and its task must then be cancelled, not completed.
    /// </summary>
    [Theory]
    [InlineData("clips")]
    [InlineData("timelines")]
    [InlineData("players")]
    public void APartTellsWhenItsAnimationIsOverOrBrokenOff(string template)
    {
        var part = Create<PartHolder>(template).Part;
        var showing = part.Show().AsTask();
        _host.Step(25);
        Assert.False(showing.IsCompleted);
        _host.Step(10);
        Assert.True(showing.IsCompletedSuccessfully);

        var hiding = part.Hide().AsTask();
        _host.Step(5);
        part.DisableView();
        _host.Step(2);
        Assert.True(hiding.IsCanceled);
    }

    /// <summary>
    /// InstantShow sets x to 10 without waiting for a step, and the running task counts as
    /// completed. DisableView leaves this tween part where it is, between the poses, and its task
    /// also completes, where the parts in the test before are cancelled.
    /// </summary>
    [Fact]
    public void APartCanBePutIntoItsPoseWhileItMoves()
    {
        var holder = Create<PartHolder>("part");
        var showing = holder.Part.Show().AsTask();
        _host.Step(5);
        holder.Part.InstantShow();
        Assert.Equal(10, holder.Transform.LocalPosition.X);
        _host.Step(2);
        Assert.True(showing.IsCompletedSuccessfully);

        var hiding = holder.Part.Hide().AsTask();
        _host.Step(5);
        holder.Part.DisableView();
        _host.Step(2);
        Assert.True(hiding.IsCompletedSuccessfully);
        Assert.InRange(holder.Transform.LocalPosition.X, 1, 9.9f);
    }

    [Fact]
    public void APartThatHidesWhileItAppearsTakesItsTime()
    {
        var holder = Create<PartHolder>("part");
        holder.Part.Show().Forget();
        _host.Step(10);
        var hiding = holder.Part.Hide().AsTask();
        _host.Step(10);
        Assert.False(hiding.IsCompleted);
        // Ten steps into hiding, x must still be on its way, neither at 0 nor at 10.
        Assert.InRange(holder.Transform.LocalPosition.X, 0.5f, 9.5f);
        _host.Step(40);
        Assert.True(hiding.IsCompletedSuccessfully);
        Assert.Equal(0, holder.Transform.LocalPosition.X);
    }

    [Fact]
    public void APartThatIsShownTwiceIdlesOnce()
    {
        var holder = Create<PartHolder>("part");
        holder.Part.Show().Forget();
        holder.Part.Show().Forget();
        _host.Step(60);
        holder.Part.Hide().Forget();
        _host.Step(60);
        // A second idle loop would outlive Hide and keep moving y, which a change within three
        // steps would show.
        var height = holder.Transform.LocalPosition.Y;
        _host.Step(3);
        Assert.Equal(height, holder.Transform.LocalPosition.Y);
    }

    private static T Create<T>(string template) where T : class => Assets.Load<SceneObject>(template)!.Create().GetComponent<T>()!;

    /// <summary>
    /// The cast holds because the views created here are components.
    /// </summary>
    private static (ViewState State, bool IsActive) StateOf(IInitializableView view) =>
        (view.State.CurrentValue, ((Component)view).SceneObject.IsActive);
}
