using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Says the same as another text.</summary>
public sealed class TextDuplicate : Component
{
    [Authored] private Text _sourceText = null!;

    protected override void OnStart() => SceneObject.RequireComponent<Text>().Value = _sourceText.Value;
}
