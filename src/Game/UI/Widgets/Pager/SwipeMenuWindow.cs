namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Opens a window's pager.</summary>
public sealed class SwipeMenuWindow : Component
{
    [Authored] private SwipeMenu _swipeMenu = null!;
    [Authored] private int _startPage = 0;

    protected override void OnStart()
    {
        _swipeMenu.SetData();
        _swipeMenu.ShowSwipePage(_startPage);
    }
}
