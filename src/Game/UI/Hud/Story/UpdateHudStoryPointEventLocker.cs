namespace Orvat.HollinOfUsko.Gui;

/// <summary>Lets a running cutscene keep the story's other events from changing the HUD.</summary>
public sealed class UpdateHudStoryPointEventLocker
{
    public bool IsUpdateHudStoryPointEventLocked { get; set; }
}
