namespace Orvat.Framework.Gui;

/// <summary>Something that can be shown and hidden. Both calls only begin it.</summary>
public interface IView
{
    void Show();

    void Hide();
}
