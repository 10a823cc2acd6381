namespace Engine.Tests;

public class ScenesTests
{
    private static readonly List<string> Calls = [];

    private readonly (string, string)[] _files =
    [
        ("first.xml", """<Scene><Object name="Root"><SceneVoice/></Object><Object name="Other"><SceneVoice/></Object></Scene>"""),
        ("levels/board.xml", """<Scene><Object name="Board"><SceneVoice/></Object></Scene>"""),
        ("levels/broken.xml", "<Scene>\n<Sprite/>\n</Scene>"),
    ];

    [Fact]
    public void PreparesTheWholeSceneThenWakesItAndReplacesTheOldOne()
    {
        using var content = new TestContent(_files);
        Calls.Clear();
        Assert.Equal(["first", "levels/board", "levels/broken"], Scenes.InBuild);

        var first = Run(Scenes.Load(0));
        Assert.Equal(["prepare Root of 2", "prepare Other of 2", "wake Root, sees 2", "wake Other, sees 2"], Calls);
        Assert.Same(first, Scenes.Active);

        Calls.Clear();
        var kept = new SceneObject("Kept");
        kept.KeepAcrossScenes();
        var board = Run(Scenes.Load("board"));
        Assert.Equal(["destroy Other", "destroy Root", "prepare Board of 1", "wake Board, sees 1"], Calls);
        Assert.Equal((true, false, board), (kept.Exists(), first.IsLoaded, Scenes.Active));
    }

    [Fact]
    public void HoldsASceneBackUntilItMayActivate()
    {
        using var content = new TestContent(_files);
        var first = Run(Scenes.Load("first"));
        var loading = Scenes.Load("levels/board", SceneLoadMode.Additive);
        loading.MayActivate = false;
        Step(3);
        Assert.Equal((0.9f, false), (loading.Progress, loading.IsDone));

        loading.MayActivate = true;
        var board = Run(loading);
        Assert.Equal((1f, first, 2), (loading.Progress, Scenes.Active, Scenes.Loaded.Count));

        Assert.True(Unload(first));
        Assert.Same(board, Scenes.Active);
        Assert.True(Unload(board));
        Assert.Equal((0, false), (Scenes.Loaded.Count, Unload(board)));
        // What lives on can make objects all the same.
        Assert.True(new SceneObject("between scenes").IsActive);
    }

    [Fact]
    public void ABrokenSceneLeavesTheRunningOneAlone()
    {
        using var content = new TestContent(_files);
        var first = Run(Scenes.Load("first"));

        var error = Assert.Throws<ContentException>(() => Run(Scenes.Load("broken")));

        Assert.StartsWith("levels/broken.xml:2: ", error.Message);
        Assert.True(first.IsLoaded);
    }

    [Fact]
    public void FreeingKeepsWhatIsStillHeld()
    {
        using var content = new TestContent(("held.xml", "<Object/>"), ("unheld.xml", "<Object/>"));
        var held = Assets.Load<SceneObject>("held")!;
        var unheld = LoadWeakly();

        var freeing = Scenes.FreeUnusedAssets();
        Step(1);

        GC.Collect();

        Assert.True(freeing.IsCompletedSuccessfully);
        Assert.Same(held, Assets.Load<SceneObject>("held"));
        Assert.False(unheld.IsAlive);

        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        static WeakReference LoadWeakly() => new(Assets.Load<SceneObject>("unheld"));
    }

    private static Scene Run(SceneLoading loading)
    {
        for (var i = 0; i < 5 && !loading.IsDone; i++)
            Step(1);
        return loading.GetAwaiter().GetResult();
    }

    private static bool Unload(Scene scene)
    {
        var unloading = Scenes.Unload(scene);
        Step(1);
        return unloading.Result;
    }

    private static void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
            FrameLoop.Step(1 / 60f);
    }

    public sealed class SceneVoice : Component, ISceneStart
    {
        public void BeforeWake(Scene scene, IReadOnlyList<SceneObject> roots) => Calls.Add($"prepare {SceneObject.Name} of {roots.Count}");

        protected override void OnWake() =>
            Calls.Add($"wake {SceneObject.Name}, sees {SceneObject.Scene!.Roots.Count(root => root.GetComponentInChildren<SceneVoice>() is not null)}");

        protected override void OnDestroy() => Calls.Add($"destroy {SceneObject.Name}");
    }
}
