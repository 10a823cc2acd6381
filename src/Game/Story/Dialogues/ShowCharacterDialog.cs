using Engine.Graphs;
using Orvat.DeveVudodad.SkipButton.Impl;
using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Lets people talk in a cut scene, which goes on after them.</summary>
public sealed class ShowCharacterDialog : FrameworkActionTask<CharactersModule>
{
    [Inject] private ICharacters _characters = null!;
    [Inject] private SkipCutsceneModule _skipCutsceneModule = null!;

    private IGuiItem? _view;
    private IDisposable? _subscription;

    public TaskParameter<CharacterDialogSequence> Dialog { get; init; } = new();

    /// <summary>The step of the dialog with which the cut scene goes on, if it does not wait for the end.</summary>
    public int? CharacterDialogLine { get; init; }

    /// <summary>Whether those who speak and listen are seen to do so in the scene.</summary>
    public bool ShowAnimationWhileShowDialog { get; init; } = true;

    protected override void OnExecute()
    {
        if (Dialog.Get(Blackboard) is not { } dialog)
        {
            Log.Error("Dialog Is Null!");
            EndAction();
            return;
        }
        // Letters appear in real time: nobody could read them at another speed.
        _skipCutsceneModule.SetTimeScaleDefault();
        _view = _characters.StartDialog(dialog);
        var window = _view.Instance?.GetComponent<CharacterDialog>();
        if (ShowAnimationWhileShowDialog && window is not null && Blackboard.FindFirst<ICharactersDataLoader>() is { } people)
        {
            window.OnSpeak += speaker => people.ListenTo(speaker);
            window.OnHide += () => people.ListenTo(null);
        }
        var isClosed = _view.State.Where(state => state == ViewState.Invisible);
        _subscription = CharacterDialogLine is { } line && window is not null
            ? window.ActiveDialogState.Where(left => left >= line).AsUnitObservable().Merge(isClosed.AsUnitObservable()).Take(1).Subscribe(_ => EndAction())
            : isClosed.Take(1).Subscribe(_ => EndAction());
    }

    protected override void OnStop(bool isInterrupted)
    {
        _subscription?.Dispose();
        if (isInterrupted)
            _view?.Hide();
    }
}
