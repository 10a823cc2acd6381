using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Characters.Data;
using Orvat.HollinOfUsko.CutScenes.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>The window in which people talk, and what it shows beside their messages.</summary>
public sealed class DialogsResourcesProvider : DataAsset
{
    [Authored] private AssetReference<SceneObject> _characterDialogReference = new();
    [Authored] private IdMap<DialogueBackgroundId, DialogBackground> _dialogueBackgrounds = new();
    [Authored] private IdMap<CutSceneObjectId, AssetReference<SceneObject>> _dialogObjectsReference = new();
    [Authored] private BubbleCharMaterialSkin[] _bubbleCharMaterialSkins = [new()];
    [Authored] private IdMap<CharacterId, ISoundData> _voices = new();
    [Authored] private Dictionary<DialogEmoji, Sprite> _spritesByEmoji = [];
    [Authored] private Dictionary<DialogEmoji, AssetReference<SceneObject>> _effectsByEmoji = [];
    [Authored] private Dictionary<CommunicationForm, Sprite> _spritesByCommunication = [];

    public IAssetReference<SceneObject> CharacterDialogReference => _characterDialogReference;

    /// <summary>That of the hero, who has it to herself.</summary>
    [Authored]
    public BubbleCharMaterialSkin LaceySkin { get; private set; } = new();

    /// <summary>A sound for each new message of somebody who has no voice.</summary>
    [Authored]
    public ISoundData? ReplicaChangeSound { get; private set; }

    /// <summary>For each picture that is held up.</summary>
    [Authored]
    public ISoundData? PictureSound { get; private set; }

    public IAssetReference<SceneObject>? GetDialogEventObjectById(CutSceneObjectId id) =>
        _dialogObjectsReference.TryGetValue(id, out var template) ? template : null;

    public ISoundData? GetVoice(CharacterId id) => _voices.TryGetValue(id, out var voice) ? voice : ReplicaChangeSound;

    public Sprite? GetSprite(DialogEmoji emoji) => _spritesByEmoji.GetValueOrDefault(emoji);

    /// <summary>What flies up from it.</summary>
    public IAssetReference<SceneObject>? GetEffect(DialogEmoji emoji) => _effectsByEmoji.GetValueOrDefault(emoji);

    public Sprite? GetSprite(CommunicationForm form) => _spritesByCommunication.GetValueOrDefault(form);

    public DialogBackground GetBackground(DialogueBackgroundId id) => _dialogueBackgrounds[id];

    /// <summary>The skins go round when more people talk than there are.</summary>
    public BubbleCharMaterialSkin GetBubbleCharMaterialSkin(int materialId) => _bubbleCharMaterialSkins[materialId % _bubbleCharMaterialSkins.Length];
}

/// <summary>The colours of somebody's messages.</summary>
public sealed record BubbleCharMaterialSkin
{
    public Color Header { get; init; } = Color.White;

    public Color Bubble { get; init; } = Color.White;

    /// <summary>None for that of their style, as for the text below.</summary>
    public Color? HeaderText { get; init; }

    public Color? BubbleText { get; init; }
}

public sealed record DialogBackground
{
    public AssetReference<SceneObject> BackGround { get; init; } = new();

    public ITweenSequenceData? BackgroundShow { get; init; }

    public ITweenSequenceData? BackgroundHide { get; init; }

    /// <summary>Heard when it comes.</summary>
    public ISoundData? Sound { get; init; }
}
