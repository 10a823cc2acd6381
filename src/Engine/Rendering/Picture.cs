using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Draws one frame: each camera's view, then what lies over all of them.</summary>
public static class Picture
{
    private static readonly DrawList List = new();
    private static readonly HashSet<Renderer> Failed = [];

    public static void Draw()
    {
        StepSmoothing.PlaceAll();
        DrawCameras();
        DrawOverlay();
        StepSmoothing.RestoreAll();
    }

    private static void DrawCameras()
    {
        var device = Graphics.Device;
        var cameras = Camera.All;
        device.BeginFrame(Screen.Size, cameras.Count > 0 ? cameras[0].Background : Color.Black);
        for (var i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            device.BeginView(camera.PixelRect);
            List.Begin(camera.SeenArea, camera.View.Height / camera.PixelRect.Height);
            Gather(camera);
            List.Send(camera.Projection);
        }
    }

    private static void DrawOverlay()
    {
        var screen = new Rect(Vector2.Zero, Screen.Size);
        Graphics.Device.BeginView(screen);
        List.Begin(screen, 1);
        Gather(null);
        List.Send(Matrix4x4.CreateScale(2 / screen.Width, 2 / screen.Height, Camera.DepthScale) * Matrix4x4.CreateTranslation(-1, -1, 0));
    }

    private static void Gather(Camera? camera)
    {
        foreach (var renderer in Renderer.All)
            if (renderer.IsOverlay == camera is null && (camera is null || renderer.IsSeenBy(camera)))
                Draw(renderer);
    }

    /// <summary>What cannot be drawn must not take the rest of the picture with it; it is logged once, not in every frame.</summary>
    private static void Draw(Renderer renderer)
    {
        try
        {
            renderer.Draw(List);
        }
        catch (Exception exception)
        {
            if (Failed.Add(renderer))
                Log.Exception(exception);
        }
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(Failed.Clear);
}
