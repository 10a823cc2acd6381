using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Presses its button when the player goes back, unless something covers it.</summary>
public sealed class AndroidBackButton : Component
{
    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Escape) && CanBeTapped())
            GetComponent<Button>()?.Click();
    }

    private bool CanBeTapped()
    {
        var rect = (RectTransform)Transform;
        var centre = rect.LocalToWorld(new Vector3(rect.Rect.Center, 0));
        var onScreen = SceneObject.GetComponentInParents<Canvas>()?.WorldToScreen(centre);
        return onScreen is { } point && EventSystem.Raycast(point).Target is { } target && target.GetComponentInParents<Button>()?.SceneObject == SceneObject;
    }
}
