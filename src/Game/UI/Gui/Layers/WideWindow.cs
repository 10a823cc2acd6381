using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Makes a window as large on wide screens as those on a layer with a <see cref="WindowLayerFit"/>, whatever layer it lies on.</summary>
public sealed class WideWindow : Component
{
    private static readonly Vector2 Room = new(1340, 1000);

    protected override void OnLateUpdate()
    {
        if (SceneObject.GetComponentInParents<Canvas>()?.SceneObject.Transform is not RectTransform canvas)
            return;
        var share = canvas.Size / Room;
        Transform.LocalScale = canvas.Size.X > canvas.Size.Y ? new Vector3(new Vector2(Math.Min(share.X, share.Y)), 1) : Vector3.One;
    }
}
