using Orvat.Framework.Assets;

namespace Game.Tests.Framework;

public sealed class DocumentTests
{
    [Theory]
    [InlineData("rich", 9)]
    [InlineData("torn", 1, "#Purse# Unable to parse balance config", "#Purse# Can't get balance config: torn")]
    [InlineData("unheard-of", 1, "#Purse# Can't get balance config: unheard-of")]
    public void WhoseVariantCantBeHadGetsTheDefaultOne(string variant, int coins, params string[] complaints)
    {
        using var content = new TestContent(("usual.json", """{"coins": 1}"""), ("rich.json", """{"coins": 9}"""), ("torn.json", """{"coins": """));
        using var log = new LogLines();
        var purses = new Dictionary<string, DocumentReference<Dictionary<string, int>>>
        {
            ["default"] = DocumentReference<Dictionary<string, int>>.Parse("usual"),
            ["rich"] = DocumentReference<Dictionary<string, int>>.Parse("rich"),
            ["torn"] = DocumentReference<Dictionary<string, int>>.Parse("torn"),
        };
        Assert.Equal(coins, purses.ReadVariant(variant, "Purse")!["coins"]);
        Assert.Equal(complaints.Length, log.Lines.Count);
        Assert.All(complaints.Zip(log.Lines), pair => Assert.StartsWith(pair.First, pair.Second));
    }
}
