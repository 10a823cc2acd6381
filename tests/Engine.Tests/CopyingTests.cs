/*
 * Creates copies of templates loaded from XML and checks what a copy owns, what it shares and when
 * its components are called. Caller notes its callbacks in the static list Calls, which has to be
 * cleared before each stretch that is compared. Holder has references to a part of its own tree,
 * to assets and to a method, since copying treats them differently. Starting and destroying wait
 * for FrameLoop.Step, which the tests call by hand.
 */
namespace Engine.Tests;

public class CopyingTests
{
    private static readonly List<string> Calls = [];

    [Fact]
    public void InjectsAllThenWakesAllThenStarts()
    {
        using var content = new TestContent(("pair.xml", """<Object><Caller/><Object name="Child"><Caller/></Object></Object>"""));
        Calls.Clear();
        var template = Assets.Load<SceneObject>("pair")!;
        // Loading a template wakes none of its components.
        Assert.Empty(Calls);

        // The callback runs once for the whole copy, when both Callers exist but neither is awake,
        // so it can hand data to all of them.
        var created = template.Create(beforeWake: copy => Calls.Add($"inject {copy.GetComponentsInChildren<Caller>(true).Count}"));
        created.GetComponent<Caller>()!.Data = "set after creation";
        // Each object is woken and enabled before its child's turn comes.
        Assert.Equal(["inject 2", "wake pair", "enable pair", "wake Child", "enable Child"], Calls);

        Calls.Clear();
        FrameLoop.Step(0);
        // Data set after Create still arrives before OnStart. The child was given none, so its
        // line ends in a space.
        Assert.Equal(["start pair set after creation", "start Child "], Calls);

        // Below an inactive parent nothing wakes until it is shown, so data can come first.
        Calls.Clear();
        var hidden = new SceneObject("Hidden");
        hidden.SetActive(false);
        template.Create(hidden);
        Assert.Empty(Calls);
        // Showing the parent wakes the copy at once, without a step.
        hidden.SetActive(true);
        Assert.Equal(["wake pair", "enable pair", "wake Child", "enable Child"], Calls);
    }

    [Fact]
    public void CopiesOwnWhatTheyHoldAndShareAssets()
    {
        using var content = new TestContent(
            ("look.xml", "<Theme/>"),
            ("chip.xml", """
                <Object position="1 2 -3" active="false">
                  <Holder look="look" inside="#Part" other="other" tapped="#chip.Mark">
                    <_items><Entry count="1" part="#Part"/></_items>
                    <places><Item key="first" value="#Part"/></places>
                  </Holder>
                  <Object name="Part"/>
                </Object>
                """),
            ("other.xml", "<Object/>"));
        var template = Assets.Load<Holder>("chip")!;
        // The loaded template is changed in memory, so that the copy must show 5 from the object
        // and not 1 from the file.
        template.Items[0].Count = 5;
        template.State = "not authored";

        var copy = template.Create();
        copy.Items[0].Count++;
        copy.Inside!.Name = "Renamed";

        Assert.Equal((5, 6), (template.Items[0].Count, copy.Items[0].Count));
        Assert.Same(copy.SceneObject.Children[0], copy.Inside);
        // A reference inside a copied list or map must lead into the copy's own tree as well.
        Assert.Same(copy.Inside, copy.Items[0].Part);
        Assert.Same(copy.Inside, copy.Places["first"]);
        Assert.Equal("Part", template.Inside!.Name);
        Assert.Same(template.Look, copy.Look);
        // The other object lies outside the copied tree, so it stays shared like the look.
        Assert.Same(Assets.Load<SceneObject>("other"), copy.Other);
        // State is not authored, so the copy starts with the initial value instead of the
        // template's.
        Assert.Equal("", copy.State);
        copy.Tapped.Invoke();
        // "#chip.Mark" must reach the copy's own Holder and leave the template untouched.
        Assert.Equal(("marked", "not authored"), (copy.State, template.State));

        // An instance bears the template's name and leads back to it, even when it is a copy of an instance.
        var second = copy.SceneObject.Create(new Vector3(4, 5, template.Transform.Position.Z));
        Assert.Equal(("chip", false, new Vector3(4, 5, -3)), (second.Name, second.IsActiveSelf, second.Transform.Position));
        Assert.Same(template.SceneObject, second.Original);
        // The second copy takes its values from the first, which had counted to 6, and not from
        // the template with 5.
        Assert.Equal(6, second.GetComponent<Holder>()!.Items[0].Count);
    }

    [Fact]
    public void WhatIsDestroyedCountsAsAbsentWhereverItIsHeld()
    {
        using var content = new TestContent(("chip.xml", """<Object><Holder/></Object>"""));
        var chip = Assets.Load<Holder>("chip")!.Create();
        IHolder byContract = chip;
        List<IHolder> held = [chip];

        chip.SceneObject.Destroy();
        // Destroy only takes effect with the next step, so until then the object still exists.
        Assert.True(byContract.Exists());
        FrameLoop.Step(0);

        Assert.False(byContract.Exists());
        // The list still holds its reference; OrNone turns a destroyed object into null.
        Assert.Null(held[0].OrNone());
        Assert.Throws<DestroyedException>(() => chip.SceneObject);
        // Destroying a copy leaves its template alone.
        Assert.True(Assets.Load<Holder>("chip").Exists());
    }

    public interface IHolder;

    public sealed class Theme : DataAsset;

    public sealed record Entry
    {
        public int Count { get; set; }

        public SceneObject? Part { get; init; }
    }

    public sealed class Holder : Component, IHolder
    {
        [Authored] private List<Entry> _items = [];

        [Authored] public Theme? Look { get; set; }

        [Authored] public SceneObject? Inside { get; set; }

        [Authored] public SceneObject? Other { get; set; }

        [Authored] public Dictionary<string, SceneObject> Places { get; set; } = [];

        public List<Entry> Items => _items;

        [Authored] public AuthoredEvent Tapped { get; set; } = new();

        public string State { get; set; } = "";

        private void Mark() => State = "marked";
    }

    public sealed class Caller : Component
    {
        public string Data { get; set; } = "";

        protected override void OnWake() => Calls.Add($"wake {SceneObject.Name}");

        protected override void OnEnable() => Calls.Add($"enable {SceneObject.Name}");

        protected override void OnStart() => Calls.Add($"start {SceneObject.Name} {Data}");
    }
}
