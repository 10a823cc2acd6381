using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;

namespace Game.Tests.Toolbox;

public class SharedRecordTests
{
    [Theory]
    [InlineData("ch01_qst03", false, "01")]
    [InlineData("ch01_qst03", true, "1")]
    [InlineData("CH09a_qst0", true, "9a")]
    [InlineData("ch10_qst1", true, "10")]
    [InlineData("chapter", true, "")]
    public void QuestNamesTellTheirChapter(string name, bool removeFirstCharIfZero, string chapter)
    {
        using var log = new LogLines();
        Assert.Equal(chapter, QuestsHelper.GetChapterFromQuestDataName(name, removeFirstCharIfZero));
        Assert.Equal(chapter.Length == 0 ? 1 : 0, log.Lines.Count);
    }

    [Theory]
    [InlineData("2")]
    [InlineData("\"Crystal\"")]
    public void TokensAreNamedInContentAndNumberedInSaves(string id)
    {
        var tokens = RecordJson.Read<TokenAmountById>($$"""{"_id":{{id}},"_amount":50}""");
        Assert.Equal((2, 50), (tokens.TokenId, tokens.Amount));
        Assert.Equal("""{"_id":2,"_amount":50}""", RecordJson.Write(new TokenAmountById(tokens)));
    }

    [Fact]
    public void TheLastEntryOfTheBoughtTokenIsWhatIsSold()
    {
        TokenAmountById[] tokens = [new(1, 10), new(2, 20), new(3, 30), new(2, 40)];
        var item = new DefaultShopItemRuntimeData(tokens, purchaseTokenId: 2);
        Assert.Same(tokens[3], item.PurchaseItemData);
        Assert.Equal([tokens[0], tokens[2]], item.Addons);
    }

    [Theory]
    [InlineData("true", "", 371857150)]
    [InlineData("true", "Mill", -2047301084)]
    [InlineData("false", "Mill", 10)]
    public void AnObjectOfTheCityKeepsItsId(string isNamed, string name, int id)
    {
        using var content = new TestContent(("object.xml", $"<Object><CityObject _useObjectNameToId=\"{isNamed}\" _id=\"Phone\"/></Object>"));
        var placed = Assets.Load<CityObject>("object")!.Create();
        placed.SceneObject.Name = name;
        Assert.Equal(id, placed.Id);
    }
}
