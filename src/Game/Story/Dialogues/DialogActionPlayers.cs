using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Plays one kind of step in the dialog's window.</summary>
public interface IDialogActionPlayer
{
    bool CanPlay(DialogAction action);

    /// <summary>Ends when the step is over.</summary>
    Task PlayAsync(DialogAction action, CancellationToken cancellation);
}

public abstract class BaseDialogActionPlayer<T> : FrameworkBehaviour<CharactersModule>, IDialogActionPlayer where T : DialogAction
{
    public bool CanPlay(DialogAction action) => action is T;

    public Task PlayAsync(DialogAction action, CancellationToken cancellation) => PlayAsync((T)action, cancellation);

    protected abstract Task PlayAsync(T action, CancellationToken cancellation);
}

/// <summary>Where messages appear, and with them what people ask and show.</summary>
public interface IDialogMessagesView
{
    ICharTextDisplayer AddMessageNew(DialogMessage message);

    DialogAnswerButton AddAnswer(DialogAnswerButton template);

    /// <summary>The player has given this answer.</summary>
    void EndQuestion(string answer);

    /// <summary>Makes room for something that somebody shows.</summary>
    SceneObject AddEventMessage(SceneObject template);

    /// <summary>Makes way for what is held up before the player, unless there is room for both.</summary>
    void Hide()
    {
    }

    void Show()
    {
    }
}

/// <summary>Writes a message and waits until the player has read it.</summary>
public sealed class DialogMessagePlayer : BaseDialogActionPlayer<DialogMessage>
{
    [Inject] private ISound _soundModule = null!;
    [Inject] private DialogsResourcesProvider _dialogsResourcesProvider = null!;

    [Authored] private IDialogMessagesView _messagesView = null!;
    [Authored] private DialogInputGate _inputGate = null!;

    private ISoundData? _voice;

    protected override async Task PlayAsync(DialogMessage action, CancellationToken cancellation)
    {
        if (!_inputGate.IsHurried)
            Speak(_dialogsResourcesProvider.GetVoice(action.CharacterId));
        await _inputGate.WaitUntilRead(_messagesView.AddMessageNew(action), cancellation);
    }

    /// <summary>Nobody talks over somebody else.</summary>
    private void Speak(ISoundData? voice)
    {
        _soundModule.StopSound(_voice, useFade: true);
        _voice = voice;
        _soundModule.PlaySound(voice);
    }
}

/// <summary>Waits for the player's answer, which buttons offer. Who skips the dialog has answered the first.</summary>
public sealed class DialogAnswerOptionPlayer : BaseDialogActionPlayer<DialogAnswerOption>
{
    [Inject] private DialogTracker _dialogTracker = null!;
    [Inject] private IDialogConditionSystem _dialogConditionSystem = null!;
    [Inject] private ICharacterAttitude _attitude = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private IDialogMessagesView _messagesView = null!;
    [Authored] private DialogInputGate _inputGate = null!;
    [Authored] private DialogAnswerButton _answerOptionButtonTemplate = null!;

    protected override async Task PlayAsync(DialogAnswerOption action, CancellationToken cancellation)
    {
        if (action.Options.FirstOrDefault(IsOpen) is not { } first)
            return;
        AnswerOptionData? answer = null;
        var buttons = new List<SceneObject>();
        foreach (var option in action.Options)
        {
            var button = _messagesView.AddAnswer(_answerOptionButtonTemplate);
            button.Initialize(option, IsOpen(option), () => answer ??= option);
            buttons.Add(button.SceneObject);
        }
        await Wait.Until(() => answer is not null || _inputGate.IsHurried, cancellation);
        answer ??= first;
        _dialogTracker.SelectOption(answer);
        if (answer.Pleases is { } pleased)
            _attitude.Please((int)pleased);
        buttons.ForEach(button => button.Destroy());
        _messagesView.EndQuestion(_localization.GetText(answer.LocalKey));
    }

    private bool IsOpen(AnswerOptionData option) => _dialogConditionSystem.CheckConditionForOption(option.OptionCondition);
}

/// <summary>Shows a card that introduces somebody, in place of the messages.</summary>
public sealed class CharacterFactPlayer : BaseDialogActionPlayer<CharacterFactAction>
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private CharactersModule _charactersModule = null!;

    [Authored] private MessengerDialogView _messengerDialogView = null!;
    [Authored] private DialogInputGate _inputGate = null!;
    [Authored] private FadeController _fadeController = null!;
    [Authored] private SceneObject _characterFactView = null!;

    protected override async Task PlayAsync(CharacterFactAction action, CancellationToken cancellation)
    {
        if (_inputGate.IsHurried)
            return;
        _messengerDialogView.Hide();
        _fadeController.SetFadeAlpha(FadeType.CharacterFact);
        await _viewStack.ShowView(new ViewData(_characterFactView, _charactersModule.CharacterDialogLayer, new DataProvider(action)));
        _fadeController.SetFadeAlpha(FadeType.Standard);
        // Behind the last card they would come only to go.
        if (SceneObject.GetComponentInParents<CharacterDialog>() is not { NextStepsCount: 0 })
            _messengerDialogView.Show();
    }
}
