using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Closes a window by a tap on the backdrop that the window brings itself.</summary>
public sealed class OuterTapField : Component, IPointerClick
{
    [Authored] private IView? _parentView = null;

    public IView? ParentView => _parentView ??= SceneObject.Parent?.GetComponentInParents<IView>();

    public void OnPointerClick(PointerEvent what)
    {
        if (ParentView is { } view)
            view.Hide();
        else
            Log.Warning($"The parent view of {SceneObject.Name} is missing");
    }
}
