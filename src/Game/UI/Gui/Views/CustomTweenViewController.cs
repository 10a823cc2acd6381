namespace Orvat.Framework.Gui.Impl;

/// <summary>Shows or hides several views together, on an event that content names.</summary>
public sealed class CustomTweenViewController : Component
{
    [Authored] private List<TweenView> _views = [];

    public void ShowAll() => _views.ForEach(view => view.Show());

    public void HideAll() => _views.ForEach(view => view.Hide());
}
