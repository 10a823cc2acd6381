namespace Orvat.Framework.Gui;

/// <summary>Hands out the views that were made ahead of time.</summary>
public interface IPreloadedViewsLogic
{
    /// <summary>The view, which stays when its user has hidden it; none for one that was not made.</summary>
    IGuiItem? LoadView(int viewId);
}

/// <summary>When a view is made ahead of its use.</summary>
public interface IViewLoadRule
{
    int PreloadedObjectId { get; }

    bool IsAlwaysLoaded { get; }

    TriggerType PreloadTriggerType { get; }

    TriggerType UnloadTriggerType { get; }

    /// <summary>The quest that loads the view.</summary>
    int PreloadClamp { get; }

    int UnloadClamp { get; }

    int Layer { get; }

    ViewOptions ViewOptions { get; }
}

/// <summary>What a quest does when a view is loaded or unloaded. An added quest and an active one count as the same.</summary>
public enum TriggerType
{
    Complete = 0,
    Add = 1,
    CurrentActive = 2,
}

/// <summary>Marks the id of a view that is made ahead of time.</summary>
public sealed class PreloadedViewIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl)
    : IdAttribute(sortingType, selector);
