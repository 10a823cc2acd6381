using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween.Impl;

namespace Game.Tests.Tweens;

public class ViewTests : TweenTest
{
    private readonly TweenViewAsync _view;

    public ViewTests()
    {
        Read<TweenSequenceData>(
            """<TweenSequenceData><MoveX points="0, 1" time="1" ease="linear"/></TweenSequenceData>""",
            ("hide.xml", """<TweenSequenceData><MoveX points="0" time="1" ease="linear"/></TweenSequenceData>"""),
            ("view.xml", """<Object active="false"><TweenViewAsync _showTween="read" _hideTween="hide"/></Object>"""));
        _view = Assets.Load<SceneObject>("view")!.Create().RequireComponent<TweenViewAsync>();
    }

    [Fact]
    public void HidingTakesOverFromShowing()
    {
        var first = _view.Show();
        var second = _view.Show();
        Run(0.5f);
        Assert.Equal((ViewState.Showing, true), (_view.State, _view.SceneObject.IsActive));

        var hiding = _view.Hide();
        Run(0.5f);
        Assert.True(first.IsCompletedSuccessfully && second.IsCompletedSuccessfully);
        Assert.Equal((ViewState.Hiding, 0.25f), (_view.State, _view.Transform.Position.X));
        Run(0.625f);
        Assert.True(hiding.IsCompletedSuccessfully);
        Assert.Equal((ViewState.Invisible, false), (_view.State, _view.SceneObject.IsActive));
    }

    /// <summary>Who shows it again has nothing jump back to where it first came from.</summary>
    [Fact]
    public void ShowingTakesOverFromHidingWhereThatStands()
    {
        ShowAndHide().Forget();
        Assert.Equal(0.75f, _view.Transform.Position.X);
        _view.Show().Forget();
        Run(0.5f);
        Assert.Equal((ViewState.Showing, 0.875f), (_view.State, _view.Transform.Position.X));
    }

    [Fact]
    public void WhatIsForcedStays()
    {
        var hiding = ShowAndHide();
        _view.ShowForce();
        Run(2);
        Assert.True(hiding.IsCompletedSuccessfully);
        Assert.Equal((ViewState.Visible, 1, true), (_view.State, _view.Transform.Position.X, _view.SceneObject.IsActive));
    }

    [Fact]
    public void AViewThatIsDestroyedLetsItsCallersGo()
    {
        var hiding = ShowAndHide();
        _view.SceneObject.DestroyNow();
        Run(0.25f);
        Assert.True(hiding.IsCompletedSuccessfully);
        Assert.Empty(Log.Lines);
    }

    private ValueTask ShowAndHide()
    {
        _view.ShowForce();
        var hiding = _view.Hide();
        Run(0.25f);
        return hiding;
    }
}
