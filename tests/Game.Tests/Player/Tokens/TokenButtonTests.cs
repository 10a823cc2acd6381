/*
 * Opens the token window and clicks its widgets by scene name to check when a token button acts,
 * when a toggle changes, and where an empty purchased token leads. The constructor opens the
 * window before each test, and Find and Click look the widget up afresh under Content/Row.
 */
using Engine.UI;
using Game.Tests.Gui;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework.Gui.Impl;
using Workbench.Windows;

namespace Game.Tests.Tokens;

public sealed class TokenButtonTests : WindowTest
{
    public TokenButtonTests() => Open<string>("windows/tokens");

    [Fact]
    public void AButtonUsesWhatThereIs()
    {
        var tokens = Container.Resolve<ITokens>();
        var button = Find<TokenButton>("Use");
        var used = 0;
        button.OnActivateToken += _ => used++;
        Click("Use");
        // At zero the second click must not raise OnActivateToken, so used stays 1.
        button.DebugSetAmount(0);
        Host.Step(2);
        Click("Use");
        Assert.Equal((1, "x0"), (used, button.SceneObject.Find("Amount")!.GetComponent<Text>()!.Value));
        Assert.Equal(0, tokens.GetTokenById((int)TokenId.Crystal)!.Amount.CurrentValue);

        var toggle = Find<TokenToggle>("Choose");
        Click("Choose");
        Assert.True(toggle.IsActivate);
        toggle.IsAvailable = false;
        // The toggle is on, so a click that still counted would switch it off.
        Click("Choose");
        Assert.True(toggle.IsActivate);
    }

    [Fact]
    public void WhatRanOutIsSoldInAViewOfItsOwn()
    {
        var lantern = new PurchasedToken(0, Read<PurchasedTokenData>("lantern", """<PurchasedTokenData _shopView="windows/notice" />"""));
        Find<TokenButton>("Use").SetData(lantern);
        lantern.AddToAmount(1);
        Click("Use");
        Assert.Null(Scenes.Active.Find<ViewHider>());
        // One was added and two are taken, so the same click now opens the token's shop view.
        lantern.AddToAmount(-2);
        Click("Use");
        Assert.NotNull(Scenes.Active.Find<ViewHider>());
    }

    private T Find<T>(string name) where T : class => Window<Question>().SceneObject.Find($"Content/Row/{name}")!.GetComponent<T>()!;

    private void Click(string name) => Find<Button>(name).Click();
}
