using Orvat.HollinOfUsko.CutScenes.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>What people say to each other, step by step.</summary>
public sealed class CharacterDialogSequence : DataAsset
{
    [Authored(ItemEnding = "Action")] private BaseDialogAction[] _dialogActions = [];
    [Authored] private DialogueBackgroundId[] _backgroundIds = [];

    /// <summary>The window that it is told in, where that is not the usual one.</summary>
    public SceneObject? Window { get; init; }

    public string Name => Id[(Id.LastIndexOf('/') + 1)..];

    public IReadOnlyList<BaseDialogAction> DialogActions => _dialogActions;

    public IReadOnlyList<DialogueBackgroundId> BackgroundIds => _backgroundIds;
}
