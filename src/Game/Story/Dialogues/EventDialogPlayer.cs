using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.CutScenes.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Holds up before the player what somebody shows.</summary>
public sealed class EventDialogPlayer : FrameworkBehaviour<CharactersModule>
{
    private readonly Dictionary<CutSceneObjectId, DialogBlueprintView> _pictures = [];

    [Inject] private IAssets _assets = null!;
    [Inject] private ISound _soundModule = null!;
    [Inject] private DialogsResourcesProvider _dialogsResourcesProvider = null!;

    [Authored] private IDialogMessagesView _messagesView = null!;
    [Authored] private DialogInputGate _inputGate = null!;
    [Authored] private FadeController _fadeController = null!;

    /// <summary>
    /// A picture comes to the player, who sends it to its place. One without a <see cref="DialogBlueprintView"/> goes there by itself. It stays until
    /// somebody takes it away.
    /// </summary>
    public async Task Play(EventDialogAction action, CancellationToken cancellation)
    {
        if (action.Parameter == EventState.Hide)
        {
            if (_pictures.Remove(action.Emotion, out var taken))
                await taken.TakeAway(cancellation);
            return;
        }
        var template = _dialogsResourcesProvider.GetDialogEventObjectById(action.Emotion)
            ?? throw new InvalidOperationException($"There is no picture for {action.Emotion}");
        if (_messagesView.AddEventMessage(_assets.GetAsset(template)!).GetComponent<DialogBlueprintView>() is not { } picture)
            return;
        _pictures[action.Emotion] = picture;
        _messagesView.Hide();
        _fadeController.SetFadeAlpha(FadeType.Blueprint);
        _soundModule.PlaySound(_dialogsResourcesProvider.PictureSound);
        await picture.ShowBlueprintAsync(SceneObject, _inputGate, cancellation);
        _fadeController.SetFadeAlpha(FadeType.Standard);
        _messagesView.Show();
        picture.SetToDialog();
    }
}
