/*
 * Holds a slot's picture changes; the last listed key already reached wins.
 */
namespace Engine.Animation;

public sealed class SlotTrack
{
    public string Slot { get; set; } = "";

    public List<SlotKey> Keys { get; set; } = [];
}
