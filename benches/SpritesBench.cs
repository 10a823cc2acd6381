/*
 * Draws 20,000 small squares per frame in two ways and compares their processor time.
 * ThroughEngine and ThroughLibrary each prepare their picture and return an action for one frame,
 * which ProcessorTime.Ratio calls in turns. Both take positions from PlaceOf with a frame counter
 * of their own, so they go through the same movement.
 */
using System.Numerics;
using Engine;
using Raylib_cs;

namespace Bench;

/// <summary>Many small moving pictures through the engine, over the same through the window library's own call.</summary>
internal sealed class SpritesBench : IBench
{
    private const int Count = 20_000;
    private const int Width = 720;
    private const int Height = 1280;
    private const int Frames = 40;

    public string Name => "sprites.ratio";

    public Limit Limit => new(1.5);

    public double Run()
    {
        using var window = GameWindow.Open("Sprites", (Width, Height)) ?? throw new InvalidOperationException("no window");
        GameLife.Begin([], 1);
        // Both are prepared here, after the window has opened, because loading a texture needs its
        // graphics context.
        return ProcessorTime.Ratio(ThroughEngine(), ThroughLibrary(), Frames);
    }

    private static Action ThroughEngine()
    {
        // Half of 1280 is 640, so one unit of the scene covers one pixel.
        new SceneObject("Camera").AddComponent<Camera>().HalfHeight = Height / 2f;
        var texture = Graphics.Device.CreateTexture(4, 4, false);
        texture.Write(0, 0, 4, 4, Enumerable.Repeat<byte>(255, 64).ToArray());
        var sprite = new Sprite { Name = "dot", Texture = texture, TextureRect = new Engine.Rect(0, 0, 1, 1), Size = new Vector2(4), PixelsPerUnit = 1 };
        var transforms = new Engine.Transform[Count];
        for (var i = 0; i < Count; i++)
        {
            var dot = new SceneObject("Dot");
            dot.AddComponent<SpriteRenderer>().Sprite = sprite;
            transforms[i] = dot.Transform;
        }
        var frame = 0;
        return () =>
        {
            frame++;
            for (var i = 0; i < Count; i++)
            {
                var (x, y) = PlaceOf(i, frame);
                // PlaceOf counts from a corner, the camera from the middle: x from 0 to 719
                // becomes -360 to 359.
                transforms[i].LocalPosition = new Vector3(x - Width / 2f, y - Height / 2f, 0);
            }
            FrameLoop.Step(1 / 60f);
            Picture.Draw();
            Raylib.SwapScreenBuffer();
        };
    }

    private static Action ThroughLibrary()
    {
        var image = Raylib.GenImageColor(4, 4, Raylib_cs.Color.White);
        var texture = Raylib.LoadTextureFromImage(image);
        var frame = 0;
        return () =>
        {
            frame++;
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            for (var i = 0; i < Count; i++)
            {
                var (x, y) = PlaceOf(i, frame);
                Raylib.DrawTexturePro(texture, new Rectangle(0, 0, 4, 4), new Rectangle(x, y, 4, 4), new Vector2(2), 0, Raylib_cs.Color.White);
            }
            Raylib.EndDrawing();
        };
    }

    /// <summary>
    /// Sprite 20 in frame 10 lies at (740 + 10) % 720 = 30 and (1820 + 20) % 1280 = 560; the
    /// remainder brings back what leaves the picture.
    /// </summary>
    private static (float X, float Y) PlaceOf(int sprite, int frame) =>
        ((sprite * 37 + frame) % Width, (sprite * 91 + frame * 2) % Height);
}
