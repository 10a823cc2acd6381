namespace Engine.UI;

/// <summary>Calls its listeners, in the order in which they came, when it is tapped or gets Enter.</summary>
public class Button : Control, IPointerClick, ISubmit
{
    public event Action? Clicked;

    /// <summary>Does what a tap does, unless the button is switched off.</summary>
    public void Click()
    {
        if (IsInteractable)
            OnClick();
    }

    public void OnPointerClick(PointerEvent what)
    {
        if (what.Button == MouseButton.Left)
            Click();
    }

    public void OnSubmit(UIEvent what) => Click();

    protected virtual void OnClick() => Clicked?.Invoke();
}
