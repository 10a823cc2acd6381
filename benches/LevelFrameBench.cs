using Engine;
using Workbench.Levels;

namespace Bench;

/// <summary>Processor time of a frame of a level at rest, over that of the gallery with as many sprites.</summary>
internal sealed class LevelFrameBench : IBench
{
    public string Name => "level.frame.ratio";

    public Limit Limit => new(1.5);

    public double Run()
    {
        var (level, sprites) = SceneFrames.Measure("match3", _ => Wait.Until(() => RandomPlayer.HasTurn), "thicket");
        var (gallery, _) = SceneFrames.Measure("gallery", scene =>
        {
            Add(sprites);
            return default;
        });
        return level / gallery;
    }

    private static void Add(int sprites)
    {
        // In rows of the size of chips, as on a board.
        for (var i = 0; i < sprites; i++)
        {
            var dot = new SceneObject("Dot");
            dot.AddComponent<SpriteRenderer>().Sprite = Assets.Load<Sprite>("match3/art/chip-red");
            dot.Transform.LocalPosition = new System.Numerics.Vector3(i % 8 - 3.5f, i / 8 % 8 - 3.5f, 0);
        }
    }
}
