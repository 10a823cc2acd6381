using Engine;
using Orvat.Framework.Gui;

namespace Workbench.Windows;

/// <summary>Has two things to say, in turn.</summary>
public sealed class Storyteller : Component
{
    [Authored]
    public string First { get; set; } = "";

    [Authored]
    public string Second { get; set; } = "";

    private bool _isSecond;

    public void Tell()
    {
        var text = GetComponent<ICharTextDisplayer>()!;
        if (!text.IsAllTextShowing)
        {
            text.ShowAllText();
            return;
        }
        text.DisplayText(_isSecond ? Second : First);
        _isSecond = !_isSecond;
    }

    protected override void OnStart()
    {
        GetComponent<ICharTextDisplayer>()!.DisplayText(First);
        _isSecond = true;
    }
}
