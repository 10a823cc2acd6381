using Orvat.Framework.Gui;

namespace Game.Tests.Gui;

internal sealed record LoadRule : IViewLoadRule
{
    public int PreloadedObjectId { get; set; }

    public bool IsAlwaysLoaded { get; set; }

    public TriggerType PreloadTriggerType { get; set; }

    public TriggerType UnloadTriggerType { get; set; }

    public int PreloadClamp { get; set; }

    public int UnloadClamp { get; set; }

    public int Layer { get; set; }

    public ViewOptions ViewOptions { get; set; }
}
