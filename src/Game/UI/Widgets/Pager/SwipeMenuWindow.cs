namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Opens a window's pager.</summary>
public class SwipeMenuWindow : Component
{
    [Authored] private SwipeMenu _swipeMenu = null!;

    [Authored]
    protected int StartPage { get; set; }

    protected override void OnStart()
    {
        _swipeMenu.SetData();
        _swipeMenu.ShowSwipePage(StartPage);
    }
}
