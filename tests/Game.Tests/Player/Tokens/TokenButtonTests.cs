using Engine.UI;
using Game.Tests.Gui;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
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
        button.DebugSetAmount(0);
        Host.Step(2);
        Click("Use");
        Assert.Equal((1, "x0"), (used, button.SceneObject.Find("Amount")!.GetComponent<Text>()!.Value));
        Assert.Equal(0, tokens.GetTokenById((int)TokenId.Crystal)!.Amount.CurrentValue);
    }

    private T Find<T>(string name) where T : class => Window<Question>().SceneObject.Find($"Content/Row/{name}")!.GetComponent<T>()!;

    private void Click(string name) => Find<Button>(name).Click();
}
