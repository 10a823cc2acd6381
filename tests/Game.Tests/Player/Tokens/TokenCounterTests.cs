/*
 * Waits for the home screen and checks how its token panels follow transactions. A test creates a
 * transaction and carries it out with the DataProvider made by From, which gives the place where
 * the flight starts and counts each completion in _completed. Assertions between calls to
 * Host.Step look at the flight while it is still under way, so the step counts are part of what is
 * tested.
 */
using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;
using Orvat.HollinOfUsko.Gui.Data;

namespace Game.Tests.Tokens;

/// <summary>What the player sees of a change, on the coin counter at home.</summary>
public sealed class TokenCounterTests : GameTest
{
    private const int Coin = (int)TokenId.Coin;

    private readonly ITokens _tokens;
    private readonly IInput _input;
    private readonly SceneObject _counter;
    private readonly Transform _source;
    private int _completed;

    public TokenCounterTests()
    {
        WaitForHome();
        _tokens = Services.Resolve<ITokens>();
        _input = Services.Resolve<IInput>();
        var hud = Scenes.Active.Find<Hud>()!;
        _counter = hud.GetHudElement((int)HudElementId.SoftCurrencyPanel).SceneObject;
        _source = hud.GetHudElement((int)HudElementId.PlayButton).Transform;
    }

    private string Text => _counter.Find("Amount")!.GetComponent<Text>()!.Value;

    [Fact]
    public void AGainFliesToTheCounterAndASpendFromIt()
    {
        var gain = _tokens.CreateTransaction(Coin, 250, "test");
        Host.Step(5);
        // The gain exists but has not been carried out, so the label must not give it away yet.
        Assert.Equal("1 000", Text);

        _tokens.CarryOut(gain, From(_source));
        Host.Step(10);
        Assert.Equal(("1 000", true, 0), (Text, _input.IsInputDisabled, _completed));
        Host.StepUntil(() => _completed == 1, 2);
        Host.Step(10);
        // After landing the label counts up instead of jumping, so ten steps later it lies
        // strictly between 1 000 and 1 250. The grouping space has to go before int.Parse.
        Assert.InRange(int.Parse(Text.Replace(" ", "")), 1001, 1249);
        Host.StepUntil(() => Text == "1 250", 2);
        Assert.False(_input.IsInputDisabled);

        _tokens.CarryOut(_tokens.CreateTransaction(Coin, -50, "test"), From(_source));
        // A spend shows at once, 1 250 - 50 = 1 200, while its callback waits for the flight to
        // end and the count stays at 1.
        Assert.Equal(("1 200", 1), (Text, _completed));
        Host.StepUntil(() => _completed == 2, 2);
        Assert.DoesNotContain(_counter.GetComponentsInChildren<Image>(), image => image.SceneObject.Name.StartsWith("flying"));
    }

    [Fact]
    public void WhatFliesWhenTheWindowTurnsHasLanded()
    {
        _tokens.CarryOut(_tokens.CreateTransaction(Coin, 250, "test"), From(_source));
        Host.Step(10);
        Screen.Resize(new Vector2(1280, 720));
        Host.Step(3);
        // Resizing ends the flight early: the callback has run and input is back, though the label
        // may still be counting up.
        Assert.Equal((1, false), (_completed, _input.IsInputDisabled));
        Host.StepUntil(() => Text == "1 250", 2);
    }

    [Fact]
    public void OverlappingGainsAddUpEvenWhenTheCounterWasAway()
    {
        foreach (var value in new[] { 10, 20, 30 })
        {
            _tokens.CarryOut(_tokens.CreateTransaction(Coin, value, "test"), From(_source));
            Host.Step(8);
        }
        // The counter goes off and on during the flights, which must lose none of them: 1000 + 10
        // + 20 + 30 = 1 060.
        _counter.SetActive(false);
        _counter.SetActive(true);
        Host.StepUntil(() => _completed == 3, 3);
        Host.Step(60);
        Assert.Equal("1 060", Text);
    }

    [Fact]
    public void LivesAreWithoutEndWhenTheHeartHasCome()
    {
        var endless = Scenes.Active.Find<Hud>()!.GetHudElement((int)HudElementId.LivesPanel).SceneObject.Find("Icon/Endless")!;
        _tokens.CarryOut(_tokens.CreateTransaction((int)TokenId.LivesUnlimited, 15, "test"), From(_source));
        Host.Step(10);
        // The endless mark has to wait for the flight to land, just as the coin label does.
        Assert.Equal((false, 0), (endless.IsActive, _completed));
        Host.StepUntil(() => _completed == 1, 2);
        Assert.True(endless.IsActive);
    }

    [Fact]
    public void ACounterThatGoesInTheMiddleOfAFlightGivesInputBack()
    {
        _tokens.CarryOut(_tokens.CreateTransaction(Coin, 10, "test"), From(_source));
        Assert.True(_input.IsInputDisabled);
        // CarryOut blocked input until landing. With its target gone the flight cannot land, so
        // the block has to be lifted another way.
        _counter.Destroy();
        Host.Step(2);
        Assert.False(_input.IsInputDisabled);
    }

    [Fact]
    public void RichesLeaveTheButtonsBesideThemFree()
    {
        // Nine digits make both labels wide, which is what could push the plus into the next
        // panel.
        foreach (var token in new[] { Coin, (int)TokenId.Crystal })
            _tokens.CarryOut(_tokens.CreateTransaction(token, 123_456_789, "test"));
        Host.Step(60);
        var crystals = Scenes.Active.Find<Hud>()!.GetHudElement((int)HudElementId.PremiumCurrencyPanel).SceneObject;
        var plus = ((RectTransform)_counter.Find("Plus")!.Transform).WorldBounds();
        var neighbour = ((RectTransform)crystals.Find("Icon")!.Transform).WorldBounds();
        // The corners of both are empty.
        Assert.True(plus.Max.X - neighbour.Min.X < plus.Width / 10);
    }

    private DataProvider From(Transform source) => new(source, new OnTransactionCompletedCallback(() => _completed++));
}
