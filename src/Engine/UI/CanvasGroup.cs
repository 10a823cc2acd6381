namespace Engine.UI;

/// <summary>Opacity and touch for an object and all below it.</summary>
public sealed class CanvasGroup : Component, ICanvasLook
{
    [Authored]
    public float Alpha { get; set; } = 1;

    /// <summary>While off, buttons and the like below show themselves as switched off and do not answer.</summary>
    [Authored]
    public bool Interactable { get; set; } = true;

    /// <summary>While off, fingers reach what lies behind.</summary>
    [Authored]
    public bool BlocksRaycasts { get; set; } = true;

    [Authored]
    public bool IgnoresParentGroups { get; set; }

    /// <summary>Whether the groups at and above an object let it answer.</summary>
    public static bool IsInteractable(SceneObject at)
    {
        for (var ancestor = at; ancestor is not null; ancestor = ancestor.Parent)
        {
            if (ancestor.GetComponent<CanvasGroup>() is not { IsRunning: true } group)
                continue;
            if (!group.Interactable)
                return false;
            if (group.IgnoresParentGroups)
                return true;
        }
        return true;
    }

    void ICanvasLook.Apply(ref CanvasLook look)
    {
        var alpha = Math.Clamp(Alpha, 0, 1);
        look.Tint = look.Tint.WithAlpha(IgnoresParentGroups ? alpha : look.Tint.A * alpha);
    }
}
