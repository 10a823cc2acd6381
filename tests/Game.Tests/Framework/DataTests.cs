using Orvat.Framework;

namespace Game.Tests.Framework;

public sealed class DataTests
{
    [Fact]
    public void ValuesAreFoundByTypeAndNewOnesHideOldOnes()
    {
        var old = new DataProvider(5, null, "first", "second");
        var data = new DataProvider(old, 7, Vector2.One);

        Assert.Equal((5, 7), (old.GetData<int>(), data.GetData<int>()));
        Assert.Equal("first", data.GetData<IEnumerable<char>>());
        Assert.Equal(Vector2.One, data.GetData<Vector2>());
        Assert.Equal(0f, data.GetData<float>());
        Assert.Null(data.GetData<DataProvider>());
        Assert.Equal([5], new DataProvider((IDataProvider?)null, 5).Data);
    }

    [Fact]
    public void OfTwoEqualIdsTheFirstCounts()
    {
        var map = new IdMap<int, string>([3, 1, 3], ["a", "b", "c"]);

        Assert.Equal("a", map[3]);
        Assert.Equal(["a", "b", "c"], map.Cast<string>());
        Assert.False(map.TryGetValue(2, out _));
        Assert.Throws<ArgumentOutOfRangeException>(() => map[2]);
    }

    [Fact]
    public void ContentWritesAnIdMapLikeAnyMapAndCopiesHaveTheirOwn()
    {
        using var content = new TestContent(
            ("signs.xml", "<Signs><_items><Item key=\"4\" value=\"mill\"/><Item key=\"2\" value=\"inn\"/></_items></Signs>"),
            ("post.xml", "<Object><SignPost><_signs><Item key=\"north\" value=\"1 2\"/></_signs></SignPost></Object>"));

        var signs = Assets.Load<Signs>("signs")!;
        Assert.Equal([4, 2], signs.Keys);
        Assert.Equal("inn", signs[2]);

        var template = Assets.Load<SignPost>("post")!;
        var copy = template.Create();
        Assert.Equal(new Vector2(1, 2), copy.Signs["north"]);
        Assert.NotSame(template.Signs, copy.Signs);
    }

    [Fact]
    public void AnEnumerationGivesIdsWithTheirNames()
    {
        var numbers = new EnumIdIntDataProvider<IdAttribute, Selector>();
        Assert.Equal([0, 1], numbers.Ids);
        Assert.Equal("AutocompleteControl", numbers[1]);
        Assert.Equal("Value with id 2 doesn't found.", Assert.Throws<ArgumentException>(() => numbers[2]).Message);

        var names = new EnumIdStringDataProvider<IdAttribute, Selector>();
        Assert.Equal("DropDownControl", names["DropDownControl"]);
        Assert.Equal("Value with id None doesn't found.", Assert.Throws<ArgumentException>(() => names["None"]).Message);
    }

    public sealed class Signs : IdMapAsset<string>
    {
        public override Type AttributeType => typeof(IdAttribute);
    }

    public sealed class SignPost : Component
    {
        [Authored] private IdMap<string, Vector2> _signs = new();

        public IdMap<string, Vector2> Signs => _signs;
    }
}
