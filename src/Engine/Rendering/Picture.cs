namespace Engine;

/// <summary>Draws one frame: each camera's view, then what lies over all of them.</summary>
public static class Picture
{
    private static readonly DrawList List = new();

    public static void Draw()
    {
        var device = Graphics.Device;
        var cameras = Camera.All;
        device.BeginFrame(Screen.Size, cameras.Count > 0 ? cameras[0].Background : Color.Black);
        for (var i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            device.BeginView(camera.PixelRect);
            List.Begin(camera.View);
            Gather(camera);
            List.Send(camera.Projection);
        }

        var screen = new Rect(Vector2.Zero, Screen.Size);
        device.BeginView(screen);
        List.Begin(screen);
        Gather(null);
        List.Send(Matrix4x4.CreateScale(2 / screen.Width, 2 / screen.Height, 0.0005f) * Matrix4x4.CreateTranslation(-1, -1, 0));
    }

    private static void Gather(Camera? camera)
    {
        var renderers = Renderer.All;
        for (var i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            if (renderer.IsOverlay == camera is null && (camera is null || renderer.IsSeenBy(camera)))
                renderer.Draw(List);
        }
    }
}
