/*
 * Fills one speech bubble with a portrait, a name, a line of text and an emotion made of
 * particles. SetData takes ids and locale keys from the speech data, looks up character and
 * emotion in SettlementCharacters and translates through ILocalization. OnStart then plays the
 * particles if an emotion is there to be shown.
 */
using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Settlement.Data;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Somebody who says one thing.</summary>
public sealed class SettlementCharacterSpeechView : FrameworkBehaviour<ILocalization>, IDataConsumer, IDataConsumer<SettlementCharacterSpeechData>
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private SettlementCharacters _characters = null!;

    [Authored] private Text speechText = null!;
    [Authored] private Text characterName = null!;

    /// <summary>What the person feels rises from them.</summary>
    [Authored] private Particles emotion = null!;
    [Authored] private UIParticleSystem emotionGraphic = null!;

    /// <summary>A portrait for each.</summary>
    [Authored] private IdMap<SettlementCharacterId, SceneObject> settlementCharacters = new();

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<SettlementCharacterSpeechData>() is { } data)
            SetData(data);
    }

    public void SetData(SettlementCharacterSpeechData data)
    {
        // Every portrait is switched, so the one from an earlier call goes away. An id without a
        // portrait leaves them all hidden.
        foreach (var id in settlementCharacters.Keys)
            settlementCharacters[id].SetActive((int)id == data.SettlementCharacterId);
        // An empty key leaves the text as it is, and likewise an unknown character below leaves
        // the name.
        if (data.SpeechLocaleKey.Length > 0)
            speechText.Value = _localization.GetText(data.SpeechLocaleKey);
        if (_characters.GetSettlementCharacterData(data.SettlementCharacterId) is { } character)
            characterName.Value = _localization.GetText(character.CharacterNameLocalizationKey);
        ShowEmotion(_characters.GetSettlementCharacterEmotionData(data.EmotionId));
    }

    protected override void OnStart()
    {
        // The sprite alone is not enough to go by: ShowEmotion hides the particles when there is
        // no emotion but leaves the former sprite in place.
        if (emotionGraphic.Sprite is not null && emotion.SceneObject.IsActive)
            emotion.Play();
    }

    private void ShowEmotion(ISettlementCharacterEmotionData? data)
    {
        emotion.SceneObject.SetActive(data?.EmotionSprite is not null);
        if (data?.EmotionSprite is not { } sprite)
            return;
        emotionGraphic.Sprite = sprite;
        // Inactive emitters are included so that they have the right colour once they are switched
        // on. The main one can be among the results and is left out, as the colour is meant for
        // the sub-emitters only.
        foreach (var emitter in emotion.SceneObject.GetComponentsInChildren<Particles>(includeInactive: true))
            if (emitter != emotion)
                emitter.Color = emitter.OtherColor = data.SubEmittersColor;
    }
}
