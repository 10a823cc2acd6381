/*
 * Starts the tweens once, then times frame steps that advance them against a hand-written loop
 * over the same objects, so that the ratio shows what the tween machinery costs.
 */
using System.Numerics;
using Engine;
using Engine.Animation;

namespace Bench;

/// <summary>Running tweens of positions, over a loop that interpolates and assigns the positions of the same objects.</summary>
internal sealed class TweenRatio : IBench
{
    private const int Count = 2_000;
    private const int Frames = 5_000;

    public string Name => "tween.ratio";

    public Limit Limit => new(5);

    public double Run()
    {
        GameLife.Begin([], 1);
        var objects = Enumerable.Range(0, Count).Select(_ => new SceneObject("Target")).ToArray();
        var starts = objects.Select((_, i) => new Vector3(i, 0, 0)).ToArray();
        var ends = objects.Select((_, i) => new Vector3(i, 500, 0)).ToArray();
        for (var i = 0; i < Count; i++)
            objects[i].Transform.MoveTo(ends[i], float.MaxValue).Play();

        var time = 0f;
        return ProcessorTime.Ratio(() => FrameLoop.Step(1 / 60f), MoveByHand, Frames);

        void MoveByHand()
        {
            time += 1 / 60f;
            // Each call adds 1/60 to time, so the share grows by 1/Frames: about 0.5 after 2,500
            // calls and 1 after 5,000, the whole way from start to end.
            var share = time * 60 / Frames;
            for (var i = 0; i < objects.Length; i++)
                objects[i].Transform.Position = Vector3.Lerp(starts[i], ends[i], share);
        }
    }
}
