namespace Engine.UI;

/// <summary>A component beside a button that is asked whether a tap or key was meant for it.</summary>
public interface IClickGuard
{
    bool Accepts(UIEvent what);
}
