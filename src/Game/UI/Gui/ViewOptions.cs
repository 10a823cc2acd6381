namespace Orvat.Framework.Gui;

[Flags]
public enum ViewOptions
{
    None = 0,

    /// <summary>The view takes the input focus while it is shown.</summary>
    Focused = 1,

    /// <summary>The view's object is made when it is first shown, not at once.</summary>
    CreateOnShow = 2,

    /// <summary>The object goes each time the view is hidden, and the next showing makes a new one.</summary>
    RemoveOnHide = 4,
}
