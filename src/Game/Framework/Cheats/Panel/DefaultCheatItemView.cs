/*
 * Shows an entry as a labelled button; its action must be an Action, which is checked only at the
 * click.
 */
using Engine.UI;

namespace Orvat.Framework.Cheats.Impl;

public sealed class DefaultCheatItemView : Component, ICheatsView
{
    [Authored] private Text _label = null!;

    public void Init(CheatItem item)
    {
        (_label.Value, _label.Alignment) = (item.Label, item.TextAlignment);
        SceneObject.RequireComponent<Button>().Clicked += () => ((Action)item.Action)();
    }
}
