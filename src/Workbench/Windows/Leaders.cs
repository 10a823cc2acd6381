using Engine;
using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Workbench.Windows;

/// <summary>Fills the list and brings the player's own row into sight.</summary>
public sealed class Leaders : Component
{
    [Authored]
    public List<string> Names { get; set; } = [];

    [Authored]
    public string Player { get; set; } = "";

    [Authored]
    public ContentFactory? Rows { get; set; }

    protected override void OnStart()
    {
        Rows!.SetData(Names.Select((name, index) => new Leader(index + 1, name, name == Player)).ToList());
        Layout.RebuildNow(Rows.Container);
        var items = Rows.Items!.Select(item => (RectTransform)item!.Transform).ToList();
        GetComponent<IScrollRectEnsureVisible>()!.MoveOnItem(items[0], items[Names.IndexOf(Player)], delay: 0.5f);
    }
}
