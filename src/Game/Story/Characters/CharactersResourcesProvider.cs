using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>The cast of the story.</summary>
public sealed class CharactersResourcesProvider : DataAsset
{
    [Authored] private IdMap<CharacterId, CharacterData> _characters = new();
    [Authored] private IdMap<CharacterId, TemplateReference> _characterTemplates = new();
    [Authored] private IdMap<PropsId, TemplateReference> _props = new();
    [Authored] private TemplateReference _speechBubble = new();
    [Authored] private Dictionary<string, TemplateReference> _dynamicCharacterDialogues = [];

    public IReadOnlyList<CharacterId> Characters => _characters.Keys;

    public CharacterData GetCharacterDataById(CharacterId id) => _characters[id];

    /// <summary>How somebody stands in a scene; none for those who are only talked to.</summary>
    public TemplateReference? GetCharacterTemplate(CharacterId id) => _characterTemplates.TryGetValue(id, out var template) ? template : null;

    /// <summary>What people in a scene say appears in it.</summary>
    /// <param name="dialogueType">How they say it: "shout", "whisper" or "think"; anything else is said as usual.</param>
    public SceneObject GetSpeechBubble(string dialogueType) => _dynamicCharacterDialogues.GetValueOrDefault(dialogueType, _speechBubble).Load()!;

    /// <summary>A thing to carry.</summary>
    public SceneObject? GetPropsById(PropsId id) => _props.TryGetValue(id, out var template) ? template.Load() : null;
}

/// <summary>Somebody of the cast.</summary>
public sealed class CharacterData : DataAsset
{
    [Authored] private IdMap<string, AssetReference<SceneObject>> _emotions = new();

    /// <summary>Localization keys, this one of the name by which everybody calls them.</summary>
    public string CharacterName { get; init; } = "";

    public string CharacterFullName { get; init; } = "";

    public string CharacterPresentation { get; init; } = "";

    /// <summary>What their figure does while a level is won that was nobody's wish; none for what all do.</summary>
    public string DefaultLevelCompleteEmotion { get; init; } = "";

    /// <summary>The names of their faces.</summary>
    public IReadOnlyList<string> Emotions => _emotions.Keys;

    public IAssetReference<SceneObject>? GetEmotionTemplateById(string emotion) => _emotions.TryGetValue(emotion, out var template) ? template : null;
}
