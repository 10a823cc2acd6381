using Engine.Injection;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Workbench;

namespace Game.Tests.Gui;

/// <summary>Plays in a scene that has services and layers, and no window yet.</summary>
public abstract class WindowTest : HostTest
{
    protected WindowTest()
    {
        WorkbenchComponents.Use();
        Container = Host.Load("windows/empty").Find<SceneContext>()!.Container;
        Stack = Container.Resolve<IViewStack>();
    }

    protected Container Container { get; }

    protected IViewStack Stack { get; }

    /// <summary>Opens a window, runs frames until it is shown, and gives the call that waits for its answer.</summary>
    protected Task<T?> Open<T>(string window, params object[] data)
    {
        var former = Stack.CurrentGuiItem.CurrentValue;
        var call = Stack.ShowModalView<T>(new ViewData(TemplateReference.Parse(window), new DataProvider(data)));
        Host.StepUntil(() => call.IsCompleted
            || (Stack.CurrentGuiItem.CurrentValue != former && Stack.CurrentGuiItem.CurrentValue?.State.CurrentValue == ViewState.Visible));
        return call;
    }

    /// <summary>Reads a template from text.</summary>
    protected SceneObject Read(string name, string text) => Read<SceneObject>(name, text);

    protected T Read<T>(string name, string text) where T : class => Host.Read<T>(name, text);

    /// <summary>Makes an object from text, with the scene's services.</summary>
    protected SceneObject Create(string name, string text) => Container.Create(Read(name, text));

    /// <summary>Runs frames until the window is closed.</summary>
    protected T? AnswerOf<T>(Task<T?> call)
    {
        Host.Run(call);
        return call.Result;
    }

    /// <summary>The component of the uppermost window that has it.</summary>
    protected T Window<T>() where T : class =>
        Stack.TryGetWindowFromViewStack<T>(out var window) ? window : throw new InvalidOperationException($"No open window has a {typeof(T).Name}");
}
