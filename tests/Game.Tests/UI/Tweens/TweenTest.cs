using Engine.UI;
using Orvat.Framework.OrvatTween.Impl;

namespace Game.Tests.Tweens;

/// <summary>An animation written as content, and something to play it on.</summary>
public abstract class TweenTest : IDisposable
{
    private readonly List<TestContent> _contents = [];

    protected TweenTest() => RunOnce.Run();

    protected LogLines Log { get; } = new();

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Log.Dispose();
        _contents.ForEach(content => content.Dispose());
    }

    protected TweenSequenceData Read(string entries, params (string Path, string Text)[] others) =>
        Read<TweenSequenceData>($"<TweenSequenceData>{entries}</TweenSequenceData>", others);

    protected T Read<T>(string text, params (string Path, string Text)[] others) where T : DataAsset
    {
        _contents.Add(new TestContent([("read.xml", text), .. others]));
        return Assets.Load<T>("read")!;
    }

    protected static Transform NewTarget() => new SceneObject("Target").Transform;

    protected static RectTransform NewRect()
    {
        var rect = new SceneObject("Target", isRect: true);
        rect.AddComponent<CanvasGroup>();
        rect.AddComponent<Image>();
        return (RectTransform)rect.Transform;
    }

    /// <summary>Frames of 1/8 s, which sum up exactly.</summary>
    protected static void Run(float seconds)
    {
        for (var step = 0; step < seconds * 8; step++)
            FrameLoop.Step(0.125f);
    }
}
