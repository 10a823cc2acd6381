using Engine;
using Engine.Injection;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Bench;

/// <summary>Managed bytes that a frame allocates while one window is open and at rest.</summary>
internal sealed class WindowBench : IBench
{
    public string Name => "window.bytes";

    public Limit Limit => new(0);

    public double Run() => FrameBytes.Median("windows", async scene =>
    {
        var stack = scene.Find<SceneContext>()!.Container.Resolve<IViewStack>();
        stack.ShowModalView(new ViewData(TemplateReference.Parse("windows/question"))).Forget();
        await Wait.Until(() => stack.TryGetFirstWrapperVisibleView(out _));
    });
}
