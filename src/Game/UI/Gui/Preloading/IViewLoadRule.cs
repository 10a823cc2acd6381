namespace Orvat.Framework.Gui;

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
