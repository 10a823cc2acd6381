using Engine.UI;
using Orvat.Framework.OrvatTween.Impl;

namespace Game.Tests.Tweens;

public class TweenContentTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        _host.Dispose();
    }

    /// <summary>Every animation moves something and ends; one that does not hide leaves its object as it is meant to be seen.</summary>
    [Fact]
    public void EveryAnimationPlaysOnAnOrdinaryPartOfTheInterface()
    {
        var played = 0;
        foreach (var id in Assets.Entries.Select(entry => entry.Id).Where(IsOfInterface).ToList())
        {
            if (!Assets.TryLoad<TweenSequenceData>(id, out var animation))
                continue;
            played++;
            var part = new SceneObject(id, isRect: true);
            var group = part.AddComponent<CanvasGroup>();
            var image = part.AddComponent<Image>();
            var rect = (RectTransform)part.Transform;
            if (id == "tweens/button/release")
                rect.LocalScale = new Vector3(0.93f);
            var sequence = animation.CreateSequenceWrapper(rect);
            var entries = animation.Sequence.Count;
            Assert.True(entries > 0 && sequence.Duration is > 0 and < 3, $"{id} lasts {sequence.Duration} s");

            var looks = new HashSet<(Vector3, Vector3, Vector3, Vector2, float, Color)>();
            sequence.Play(0);
            _host.StepUntil(() =>
            {
                looks.Add((rect.Position, rect.LocalScale, rect.LocalRotation, rect.Pivot, group.Alpha, image.Color));
                return sequence.IsComplete();
            }, atMostSeconds: 4);
            Assert.True(looks.Count > 3, $"{id} hardly moves");
            if (!id.EndsWith("hide") && id != "tweens/button/press" && !id.StartsWith("tweens/flight/") && !id.Contains("/leave-"))
                Assert.True((rect.LocalScale, group.Alpha, image.Color) == (Vector3.One, 1, Color.White) && MathF.Abs(rect.LocalRotation.Z) < 0.01f, $"{id} ends askew");
        }
        Assert.True(played > 0);
        Assert.Empty(_host.LogLines);
    }

    private static bool IsOfInterface(string id) => id.StartsWith("tweens/") && !id.StartsWith("tweens/camera/");
}
