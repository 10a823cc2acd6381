namespace Orvat.Framework.Gui;

/// <summary>Hands out the views that were made ahead of time.</summary>
public interface IPreloadedViewsLogic
{
    /// <summary>The view, which stays when its user has hidden it; none for one that was not made.</summary>
    IGuiItem? LoadView(int viewId);
}
