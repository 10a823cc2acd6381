using Orvat.Framework.Gui;

namespace Game.Tests.Gui;

/// <summary>Tells what a window asks of its parts.</summary>
internal sealed class LoudPart : IAnimatedView
{
    public static List<string> Heard { get; } = [];

    public string Name { get; set; } = "";

    public ValueTask Show() => Tell("comes");

    public ValueTask Hide() => Tell("goes");

    public void InstantShow()
    {
    }

    public void InstantHide()
    {
    }

    public void DisableView()
    {
    }

    private ValueTask Tell(string what)
    {
        Heard.Add($"{Name} {what}");
        return ValueTask.CompletedTask;
    }
}
