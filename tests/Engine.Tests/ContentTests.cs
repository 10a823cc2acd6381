/*
 * Mounts small sets of XML and text through TestContent, loads them by id through the static
 * Assets and compares the objects that come out with what was written. An id is the path without
 * its extension, so ui/button.xml is "ui/button". The types at the end are the ones the XML names:
 * Sample is a component with a field of each kind under test, and its plain getters let the tests
 * see the private ones. Each test creates its TestContent before the first load, and the using
 * ends it with the test.
 */
namespace Engine.Tests;

public class ContentTests
{
    [Fact]
    public void ReadsEveryKindOfField()
    {
        // Private fields are written with their underscore, as _count, and properties with a small
        // first letter, as kind for Kind. Values that need structure are child elements named
        // after their field.
        using var content = new TestContent(
            ("look.xml", """<Look speed="2"/>"""),
            ("chip.xml", """<Object><Sample _count="7"/></Object>"""),
            ("all.xml", """
                <Object position="1 2" rotation="90" scale="2">
                  <Sample _count="3" _oldName="moved" kind="tall" place="1 2 3" tint="#ff0000" area="1 2 3 4" _maybe="4"
                          _weights="1, 2.5" _tags="a, b" _looks="look, look" chip="chip" _chipSample="chip" friend="#Far" anyFriend="#Far"
                          _class="Sample" curve="linear 0 0; 1 10" gradient="0 #000000; 1 #ffffff" range="1 3"
                          done="#Far.SetCount(5), #Far.Grow">
                    <_grid>
                      0 1 2
                      3 4 5
                    </_grid>
                    <_rewards>
                      <Coins amount="5"/>
                      <Nothing/>
                    </_rewards>
                    <_reward><Coins amount="9"/></_reward>
                    <_coins label="changed"/>
                    <_prices>
                      <Item key="tall" value="10"/>
                      <Item key="wide" value="20"/>
                    </_prices>
                    <_byLook>
                      <Item key="look" amount="1"/>
                    </_byLook>
                  </Sample>
                  <Object name="Deep"><Object name="Far"><Sample/></Object></Object>
                </Object>
                """));

        var template = Assets.Load<SceneObject>("all")!;
        var sample = template.RequireComponent<Sample>();
        // Find follows a path step by step, while "#Far" in the content finds the same object by
        // its name alone, two levels down.
        var far = template.Find("Deep/Far")!.RequireComponent<Sample>();

        Assert.Equal(("all", true), (template.Name, template.IsTemplate));
        // A position of two numbers leaves z at 0.
        Assert.Equal(new Vector3(1, 2, 0), template.Transform.Position);
        // The content says _oldName, and FormerName on _newName leads the value there.
        Assert.Equal((3, "moved", Kind.Tall, 4), (sample._count, sample.Renamed, sample.Kind, sample.Maybe));
        Assert.Equal((new Vector3(1, 2, 3), new Color(1, 0, 0), new Rect(1, 2, 3, 4)), (sample.Place, sample.Tint, sample.Area));
        Assert.Equal([1, 2.5f], sample.Weights);
        Assert.True(sample.Tags.SetEquals(["a", "b"]));
        // An id gives the same instance each time, whether a field or a call asks for it.
        Assert.Same(Assets.Load<Look>("look"), sample.Looks[1]);
        Assert.Equal(2, sample.Looks[0].Speed);
        Assert.Same(Assets.Load<SceneObject>("chip"), sample.Chip);
        // The field is a component, so the id of an object asset yields the Sample on that object.
        // Its count of 7 comes from chip.xml.
        Assert.Equal(7, sample.ChipSample!._count);
        // "#Far" names an object, but the field takes the component on it that fits the field's
        // type, be that a class or an interface.
        Assert.Same(far, sample.Friend);
        Assert.Same(far, sample.AnyFriend);
        Assert.Equal(typeof(Sample), sample.Class);
        // Halfway along, the line from 0 to 10 gives 5, black to white gives 0.5 and the range
        // from 1 to 3 gives 2.
        Assert.Equal((5f, 0.5f, 2f), (sample.Curve.At(0.5f), sample.Gradient.At(0.5f).R, sample.Range.At(0.5f)));
        // The grid looks as it is written: its last row is row 0.
        Assert.Equal((3, 5, 0), (sample.Grid[0, 0], sample.Grid[2, 0], sample.Grid[0, 1]));
        // The element's name picks the class that implements IReward. Records compare by value, so
        // fresh ones can be expected here.
        Assert.Equal([new Coins { Amount = 5 }, new Nothing()], sample.Rewards);
        Assert.Equal(new Coins { Amount = 9 }, sample.Reward);
        // Only the label is written, so the amount of 100 from the field's initializer must
        // survive. An object that is already there is changed, not begun anew.
        Assert.Equal(new Coins { Amount = 100, Label = "changed" }, sample.Coins);
        // Keys keep the order of the content: Tall was written first, though Wide comes first in
        // the enum.
        Assert.Equal([Kind.Tall, Kind.Wide], sample.Prices.Keys);
        // The key is an asset id turned into its Look, and the value's own attributes stand on the
        // Item beside it.
        Assert.Equal(1, sample.ByLook[Assets.Load<Look>("look")!].Amount);
        Assert.Equal(1, sample.Loadings);

        // The calls run in the order written: SetCount(5), then Grow, makes 6. The other way round
        // it would end at 5.
        sample.Done.Invoke();
        Assert.Equal(6, far._count);
    }

    [Fact]
    public void WhoeverHoldsATextKeepsItWithoutItsFile()
    {
        using var content = new TestContent(("rules.txt", "Match three"), ("lost.txt", ""));
        var (rules, lost) = (Assets.Load<TextAsset>("rules")!, Assets.Load<TextAsset>("lost")!);
        // This file goes while its folder is still mounted and before its text was asked for, so
        // the text can no longer be had.
        File.Delete(Path.Combine(content.Folder, "lost.txt"));
        // Unmounting has to come before rules.txt is deleted: from then on the held asset must
        // manage without its file. Deleted earlier, it would be the same case as lost.txt.
        Assets.Unmount(Assets.Indexes[0]);
        File.Delete(Path.Combine(content.Folder, "rules.txt"));
        Assert.Equal("Match three", rules.Text);
        Assert.Throws<FileNotFoundException>(() => lost.Text);
    }

    [Fact]
    public void AListOrMapTakesAWholeFolder()
    {
        // The star takes the files directly in looks. The deeper looks/old/bent.xml stays out, and
        // so does looks-of-others.xml, which merely begins alike.
        using var content = new TestContent(
            ("looks/wide.xml", """<Look speed="2"/>"""),
            ("looks/tall.xml", """<Look speed="3"/>"""),
            ("looks/old/bent.xml", """<Look/>"""),
            ("looks-of-others.xml", """<Look/>"""),
            ("all.xml", """<Object><Sample _looks="looks/*" _looksByName="looks/*"/></Object>"""));

        var sample = Assets.Load<SceneObject>("all")!.RequireComponent<Sample>();

        // Assets come sorted by name, not as created: tall with 3 before wide with 2. A bent that
        // slipped in would show up as a 1.
        Assert.Equal([3, 2], sample.Looks.Select(look => look.Speed));
        // The key of each entry is the file's name without folder and extension.
        Assert.Equal(["tall", "wide"], sample.LooksByName.Keys);
        Assert.Same(sample.Looks[1], sample.LooksByName["wide"]);
    }

    [Fact]
    public void NestedTemplatesAreOverriddenInPlace()
    {
        // Inside an element with a template, a child named like a part of that template changes
        // the part, and a component of a kind already there is changed too. Icon matches no part
        // and is added.
        using var content = new TestContent(
            ("ui/button.xml", """
                <Rect size="200 80">
                  <Sample _count="1" friend="#Label"/>
                  <Rect name="Label" anchors="wide top" size="5 30" inset="10 0 20 0"><Sample _count="2" kind="tall"/></Rect>
                </Rect>
                """),
            ("window.xml", """
                <Rect>
                  <Rect name="Play" template="ui/button" size="300 80">
                    <Sample _count="10"/>
                    <Rect name="Label"><Sample _count="20"/></Rect>
                    <Rect name="Icon" position="9 0"/>
                  </Rect>
                  <Rect name="Close" template="ui/button"/>
                </Rect>
                """));

        var window = Assets.Load<SceneObject>("window")!;
        var play = window.Find("Play")!;
        var label = play.Find("Label")!;

        // The changed part keeps its place, and the added one follows it.
        Assert.Equal(["Label", "Icon"], play.Children.Select(child => child.Name));
        // Counts of 1 and 2 give way to 10 and 20, while kind, which the window does not mention,
        // stays as the button wrote it.
        Assert.Equal((10, 20, Kind.Tall), (play.RequireComponent<Sample>()._count, label.RequireComponent<Sample>()._count, label.RequireComponent<Sample>().Kind));
        // A "#Label" written in the template leads to the label of this instance, not to the
        // template's.
        Assert.Same(label.GetComponent<Sample>(), play.RequireComponent<Sample>().Friend);
        // Anchored wide, the label takes its width from its parent: 300 less insets of 10 and 20
        // is 270. The 5 in its size does not count, but the height of 30 does.
        Assert.Equal(new Vector2(270, 30), ((RectTransform)label.Transform).Size);
        // Play's changes must reach neither the template nor its other instances.
        Assert.Equal(1, window.Find("Close")!.RequireComponent<Sample>()._count);
        Assert.Same(Assets.Load<SceneObject>("ui/button"), play.Original);
    }

    /// <summary>Else the button would keep the template's word, with another one over it.</summary>
    [Theory]
    [InlineData("""name="label" """)]
    [InlineData("""name="label" position="0 5" """)]
    [InlineData("""name="Lable" active="false" """)]
    [InlineData("""name="Label/Icom" position="0 5" """)]
    public void AMisspeltPartOfATemplateIsAFault(string part)
    {
        // The cases are a name in the wrong case, alone and with a position, an unknown name that
        // only sets active, and a path whose last step is wrong.
        using var content = new TestContent(
            ("ui/button.xml", """<Rect><Rect name="Label"><Rect name="Icon"/></Rect></Rect>"""),
            ("window.xml", $"""<Rect><Rect name="Play" template="ui/button"><Rect {part}/></Rect></Rect>"""));
        // The fault names the instance, Play, even when the wrong word is the second step of a
        // path.
        Assert.StartsWith("window.xml:1: 'Play' has no part '", Assert.Single(Assets.CheckAll()).ToString());
    }

    [Fact]
    public void TemplatesMayReferToEachOther()
    {
        // A contains b, but b only refers to a through a field. That is no containment, so it must
        // load, unlike a template that contains itself.
        using var content = new TestContent(
            ("a.xml", """<Object><Object name="B" template="b"/></Object>"""),
            ("b.xml", """<Object><Sample chip="a" _count="3"/></Object>"""));

        // Whichever is asked for first, what is nested is complete.
        var b = Assets.Load<SceneObject>("b")!;
        var nested = Assets.Load<SceneObject>("a")!.Find("B")!.RequireComponent<Sample>();

        Assert.Same(Assets.Load<SceneObject>("a"), b.RequireComponent<Sample>().Chip);
        // The nested copy refers to the asset itself, not to the tree it now stands in.
        Assert.Same(Assets.Load<SceneObject>("a"), nested.Chip);
        Assert.Equal(3, nested._count);
    }

    [Fact]
    public void EveryFaultIsNamedWithFileAndLine()
    {
        using var content = new TestContent(
            ("good.xml", """<Look/>"""),
            ("broken.xml", "<Object>\n<Sample>\n</Object>"),
            ("loop.xml", """<Object><Object name="Again" template="loop"/></Object>"""),
            ("ui/faults.xml", """
                <Object>
                  <Smaple/>
                  <Sample _count="many"
                          colour="red"
                          friend="#Nobody"
                          chip="missing">
                    <_looks>good</_looks>
                    <_rewards>
                      <Coins amount="5.5"/>
                      <Gold/>
                    </_rewards>
                  </Sample>
                  <Object/>
                  <Sample chip="good" done="#faults.Vanish"/>
                </Object>
                """),
            ("user.xml", """<Object name="User" template="ui/faults"/>"""));

        Assert.Equal(
            """
            broken.xml:3: The 'Sample' start tag on line 2 position 2 does not match the end tag of 'Object'. Line 3, position 3.
            loop.xml:1: the template 'loop' contains itself
            ui/faults.xml:2: there is no component 'Smaple'
            ui/faults.xml:13: an object needs a name
            ui/faults.xml:3: _count: 'many' is no whole number that fits Int32
            ui/faults.xml:4: Sample has no field 'colour'
            ui/faults.xml:5: friend: there is no object 'Nobody' in the tree
            ui/faults.xml:6: chip: there is no asset 'missing'
            ui/faults.xml:9: amount: '5.5' is no whole number that fits Int32
            ui/faults.xml:10: there is no IReward called 'Gold'
            ui/faults.xml:14: chip: 'good' is a Look, no SceneObject
            ui/faults.xml:14: done: 'faults' has no operation 'Vanish'
            """,
            string.Join('\n', Assets.CheckAll().Select(error => error.ToString().Split(", only")[0])));
        // Loading it does fail, and the message carries the first fault of the template it needs.
        Assert.Equal(
            "user.xml:1: needs what has a fault: ui/faults.xml:2: there is no component 'Smaple'",
            Assert.Throws<ContentException>(() => Assets.Load<SceneObject>("user")).Message);
    }

    [Fact]
    public void AnUnknownIdIsNone()
    {
        using var content = new TestContent(("look.xml", "<Look/>"));

        // An unknown id gives null, but a known id of another type throws from Load and is false
        // from TryLoad.
        Assert.Null(Assets.Load<SceneObject>("nowhere"));
        Assert.False(Assets.TryLoad<SceneObject>("look", out _));
        Assert.True(Assets.TryLoad<Look>("look", out _));
        Assert.Throws<InvalidCastException>(() => Assets.Load<SceneObject>("look"));
    }

    /// <summary>
    /// Wide is the default value, so reading "tall" proves that a value arrived.
    /// </summary>
    public enum Kind
    {
        Wide,
        Tall,
    }

    public interface IReward;

    public sealed record Coins : IReward
    {
        public int Amount { get; init; }

        public string Label { get; init; } = "coins";
    }

    public sealed record Nothing : IReward;

    public interface IFriend;

    /// <summary>
    /// Speed has no Authored attribute and is still read from content, as are the members of Coins,
    /// while the members of Sample that content sets bear it.
    /// </summary>
    public sealed class Look : DataAsset
    {
        public float Speed { get; set; } = 1;
    }

    public sealed class Sample : Component, IFriend, IAfterLoading
    {
        [Authored] internal int _count;
        /// <summary>
        /// Content may use either the present name or the former one given here.
        /// </summary>
        [Authored(FormerName = "_oldName")] private string _newName = "";
        [Authored] private int? _maybe = null;
        [Authored] private float[] _weights = [];
        [Authored] private HashSet<string> _tags = [];
        [Authored] private IReadOnlyList<Look> _looks = [];
        [Authored] private Sample? _chipSample = null;
        [Authored] private Type? _class = null;
        /// <summary>
        /// The first index is the column from the left, the second the row from the bottom. Of the
        /// rows "0 1 2" and "3 4 5", [2, 0] is therefore 5.
        /// </summary>
        [Authored] private int[,] _grid = new int[0, 0];
        [Authored] private List<IReward> _rewards = [];
        [Authored] private IReward? _reward = null;
        [Authored] private Coins _coins = new() { Amount = 100 };
        [Authored] private Dictionary<Kind, int> _prices = [];
        [Authored] private Dictionary<Look, Coins> _byLook = [];
        [Authored] private Dictionary<string, Look> _looksByName = [];

        [Authored] public Kind Kind { get; set; }
        [Authored] public Vector3 Place { get; set; }
        [Authored] public Color Tint { get; set; }
        [Authored] public Rect Area { get; set; }
        [Authored] public SceneObject? Chip { get; set; }
        [Authored] public Sample? Friend { get; set; }
        [Authored] public IFriend? AnyFriend { get; set; }
        [Authored] public Curve Curve { get; set; } = Curve.EaseInOut;
        [Authored] public Gradient Gradient { get; set; } = new();
        [Authored] public FloatRange Range { get; set; }
        [Authored] public AuthoredEvent Done { get; set; } = new();

        public string Renamed => _newName;
        public int? Maybe => _maybe;
        public float[] Weights => _weights;
        public HashSet<string> Tags => _tags;
        public IReadOnlyList<Look> Looks => _looks;
        public Sample? ChipSample => _chipSample;
        public Type? Class => _class;
        public int[,] Grid => _grid;
        public List<IReward> Rewards => _rewards;
        public IReward? Reward => _reward;
        public Coins Coins => _coins;
        public Dictionary<Kind, int> Prices => _prices;
        public Dictionary<Look, Coins> ByLook => _byLook;
        public Dictionary<string, Look> LooksByName => _looksByName;
        /// <summary>
        /// Counts the calls of AfterLoading, so that a test can tell one call from none or several.
        /// </summary>
        public int Loadings { get; private set; }

        public void AfterLoading() => Loadings++;

        /// <summary>
        /// Content calls this by name through Done, private as it is, and its argument is converted
        /// from text.
        /// </summary>
        private void SetCount(int count) => _count = count;

        private void Grow() => _count++;
    }
}
