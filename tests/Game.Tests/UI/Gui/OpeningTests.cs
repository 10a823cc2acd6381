using Workbench.Windows;

namespace Game.Tests.Gui;

public sealed class OpeningTests : WindowTest
{
    [Fact]
    public void AWindowOpensAndGivesItsAnswerWhenItIsClosed()
    {
        var answer = Open<string>("windows/question");
        Window<Question>().Answer("Aye");
        Assert.Equal("Aye", AnswerOf(answer));
        Host.Run(Stack.WaitForStackRelease());
        Assert.Null(Stack.CurrentGuiItem.CurrentValue);
    }
}
