using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <inheritdoc cref="ICharacters"/>
public sealed class CharactersModule(
    IGui guiModule, IAssets assets, CharactersResourcesProvider resourcesProvider, DialogsResourcesProvider dialogsResourcesProvider,
    ICharactersControlMechanism mechanism) : ICharacters, IDisposable
{
    private IGuiItem? _characterDialogView;

    /// <summary>The layer of dialogs and of what people say in passing.</summary>
    public int CharacterDialogLayer { get; } = guiModule.ObtainNewLayerId();

    public bool IsCharacterDialogActive => _characterDialogView is { State.CurrentValue: ViewState.Visible or ViewState.Showing };

    public void Dispose() => guiModule.FreeLayerId(CharacterDialogLayer);

    public async Task<SceneObject?> GetCharacterPortrait(CharacterId characterId, string emotion) =>
        GetCharacterPortraitAssetReference(characterId, emotion) is { } reference
            ? await assets.CreateAssetLoadingProcess(reference, null, CancellationToken.None)
            : null;

    public IAssetReference<SceneObject>? GetCharacterPortraitAssetReference(CharacterId characterId, string emotion)
    {
        var person = resourcesProvider.GetCharacterDataById(characterId);
        // A scene may have dressed them for itself, and what the story has for them next they put on when nobody looks.
        var material = Scenes.Active.Find<ICharactersDataLoader>()?.FindMaterial(characterId) ?? mechanism.GetActiveMaterialForCharacter(characterId);
        return person.GetEmotionTemplateById($"{material}-{emotion}") ?? person.GetEmotionTemplateById(emotion);
    }

    public IGuiItem StartDialog(CharacterDialogSequence dialog)
    {
        var template = dialog.Window ?? assets.GetAsset(dialogsResourcesProvider.CharacterDialogReference)!;
        var view = (IGuiItem)guiModule.ShowView(template, CharacterDialogLayer, dataProvider: new DataProvider(dialog));
        if (view.Instance is null)
        {
            // Otherwise the dialog would wait for its end for ever.
            Log.Error($"This scene has no layer for the dialog '{dialog.Name}'");
            view.Hide();
        }
        return _characterDialogView = view;
    }

    /// <summary>Leads the player to the end; false if nobody talks.</summary>
    public bool TrySkipDialog()
    {
        if (!IsCharacterDialogActive || _characterDialogView!.Instance?.GetComponent<CharacterDialog>() is not { } dialog)
            return false;
        dialog.Skip();
        return true;
    }
}
