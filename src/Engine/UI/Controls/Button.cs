namespace Engine.UI;

/// <summary>Calls its listeners, in the order in which they came, when it is tapped or gets Enter.</summary>
public class Button : Control, IPointerClick, ISubmit
{
    public event Action? Clicked;

    /// <summary>What content wants to happen; it comes before the listeners.</summary>
    [Authored]
    public AuthoredEvent? OnClick { get; set; }

    /// <summary>Does what a tap does, unless the button is switched off.</summary>
    public void Click()
    {
        if (IsInteractable)
            Activate();
    }

    public void OnPointerClick(PointerEvent what)
    {
        if (what.Button == MouseButton.Left && IsMeant(what))
            Click();
    }

    /// <summary>The button may have been selected before something came to lie over it.</summary>
    public void OnSubmit(UIEvent what)
    {
        if (IsInReach && IsMeant(what))
            Click();
    }

    private bool IsMeant(UIEvent what) => GetComponent<IClickGuard>()?.Accepts(what) != false;

    protected virtual void Activate()
    {
        OnClick?.Invoke();
        Clicked?.Invoke();
    }
}
