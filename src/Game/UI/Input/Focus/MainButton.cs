using System.Runtime.CompilerServices;
using Engine.UI;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Marks what most players want to press in a window.</summary>
public sealed class MainButton : Component
{
    private static readonly List<MainButton> Running = [];

    /// <summary>The only one that can be pressed now, in a window or anywhere.</summary>
    public static Control? FindOnly(SceneObject? window)
    {
        Control? only = null;
        foreach (var button in Running)
        {
            if ((window is not null && !button.SceneObject.IsAtOrBelow(window)) || button.GetComponent<Control>() is not { IsInReach: true } control)
                continue;
            if (only is not null)
                return null;
            only = control;
        }
        return only;
    }

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(Running.Clear);
}
