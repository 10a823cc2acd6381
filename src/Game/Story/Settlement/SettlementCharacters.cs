using Orvat.Framework;
using Orvat.HollinOfUsko.Settlement.Data;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Who lives in the settlement, and how they show what they feel.</summary>
public sealed class SettlementCharacters : DataAsset
{
    [Authored] private IdMap<SettlementCharacterId, SettlementCharacterData> settlementCharacters = new();
    [Authored] private IdMap<SettlementCharacterEmotionId, SettlementCharacterEmotionData> settlementCharactersEmotionDatas = new();

    public ISettlementCharacterData? GetSettlementCharacterData(int settlementCharacterId) =>
        settlementCharacters.TryGetValue((SettlementCharacterId)settlementCharacterId, out var data) ? data : null;

    public ISettlementCharacterEmotionData? GetSettlementCharacterEmotionData(int settlementCharacterEmotionId) =>
        settlementCharactersEmotionDatas.TryGetValue((SettlementCharacterEmotionId)settlementCharacterEmotionId, out var data) ? data : null;
}

public interface ISettlementCharacterData
{
    string CharacterNameLocalizationKey { get; }

    Sprite? CharacterIcon { get; }
}

public interface ISettlementCharacterEmotionData
{
    /// <summary>What rises from somebody who feels it; nothing where it doesn't show.</summary>
    Sprite? EmotionSprite { get; }

    Color SubEmittersColor { get; }
}

public sealed class SettlementCharacterData : ISettlementCharacterData
{
    [Authored]
    public string CharacterNameLocalizationKey { get; private set; } = "";

    [Authored]
    public Sprite? CharacterIcon { get; private set; }
}

public sealed class SettlementCharacterEmotionData : ISettlementCharacterEmotionData
{
    [Authored]
    public Sprite? EmotionSprite { get; private set; }

    [Authored]
    public Color SubEmittersColor { get; private set; } = Color.White;
}

/// <summary>Something that somebody says when an upgrade is built.</summary>
public sealed class SettlementCharacterSpeechData
{
    [Authored] private SettlementCharacterId _settlementCharacterId = default;
    [Authored] private SettlementCharacterEmotionId _emotionId = default;

    public int SettlementCharacterId => (int)_settlementCharacterId;

    [Authored]
    public string SpeechLocaleKey { get; private set; } = "";

    public int EmotionId => (int)_emotionId;
}

/// <summary>Who presents an upgrade, and what is said before and after it. The texts are localization keys.</summary>
public sealed class SettlementCharacterUpgradeData
{
    [Authored] private SettlementCharacterId _settlementCharacterId = default;
    [Authored] private List<SettlementCharacterSpeechData> _upgradeCompleteDialogue = [];

    public int SettlementCharacterId => (int)_settlementCharacterId;

    [Authored]
    public string UpgradeTitleLocaleKey { get; private set; } = "";

    [Authored]
    public string UpgradeStartDescLocaleKey { get; private set; } = "";

    public IReadOnlyList<SettlementCharacterSpeechData> UpgradeCompleteDialogue => _upgradeCompleteDialogue;
}
