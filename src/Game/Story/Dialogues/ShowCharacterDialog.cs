using Engine.Graphs;
using Orvat.DeveVudodad.City;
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
    private TalkShot? _shot;
    private IDisposable? _subscription;
    private bool _isSceneOver;

    public TaskParameter<CharacterDialogSequence> Dialog { get; init; } = new();

    /// <summary>The step of the dialog with which the cut scene goes on, while they still talk. Another such task with the same dialog waits for its end.</summary>
    public int? CharacterDialogLine { get; init; }

    /// <summary>Whether those who speak and listen are seen to do so in the scene.</summary>
    public bool ShowAnimationWhileShowDialog { get; init; } = true;

    /// <summary>Whether the camera comes nearer to those who talk, if one of them is in the picture.</summary>
    public bool IsNear { get; init; } = true;

    /// <summary>What they talk about, which is to be seen with them.</summary>
    public CityObjectId? About { get; init; }

    protected override void OnExecute()
    {
        if (Dialog.Get(Blackboard) is not { } dialog)
        {
            Log.Error("Dialog Is Null!");
            EndAction();
            return;
        }
        _view = Blackboard.TryGet<IGuiItem>(dialog.Name, out var begun) ? begun : Start(dialog);
        // What went on meanwhile may have taken longer than their talk.
        var window = _view.Instance.OrNone()?.GetComponent<CharacterDialog>();
        var isClosed = _view.State.Where(state => state == ViewState.Invisible);
        _subscription = CharacterDialogLine is { } line && window is not null
            ? window.ActiveDialogState.Where(left => left >= line).AsUnitObservable().Merge(isClosed.AsUnitObservable()).Take(1).Subscribe(_ => EndAction())
            : isClosed.Take(1).Subscribe(_ => GoOn());
    }

    protected override void OnUpdate()
    {
        if (_shot is { IsOver: true })
            EndAction();
    }

    protected override void OnStop(bool isInterrupted) => _subscription?.Dispose();

    protected override void OnGraphEnd()
    {
        _isSceneOver = true;
        // Nobody waits for it any more.
        if (_view is { State.CurrentValue: ViewState.Showing or ViewState.Visible })
            _view.Hide();
        _shot?.Return();
        if (Dialog.Get(Blackboard) is { } dialog)
            Blackboard.Remove(dialog.Name);
    }

    private void GoOn()
    {
        if (_shot is null or { IsOver: true })
            EndAction();
    }

    private IGuiItem Start(CharacterDialogSequence dialog)
    {
        // Letters appear in real time: nobody could read them at another speed.
        _skipCutsceneModule.SetTimeScaleDefault();
        var view = _characters.StartDialog(dialog);
        Blackboard.Set(dialog.Name, view);
        if (view.Instance?.GetComponent<CharacterDialog>() is not { } window)
            return view;
        // Also where the scene went on before their last word. One that is over has nothing left to be hurried.
        _isSceneOver = false;
        window.OnHide += () => _skipCutsceneModule.SetTimeScaleOnCharacterDialogComplete(window.WasDialogSkipped && !_isSceneOver);
        if (Blackboard.FindFirst<ICharactersDataLoader>() is not { } people)
            return view;
        if (ShowAnimationWhileShowDialog)
        {
            window.OnSpeak += message => people.ListenTo(message.CharacterId, message.Emotion);
            window.OnHide += () => people.ListenTo(null);
        }
        if (IsNear && window.FreeRoom is { } room && Camera.Main is { } camera)
        {
            _shot = TalkShot.Take(camera, room, people.FindCalled(dialog.DialogActions.OfType<DialogMessage>().Select(message => message.CharacterId)), FindThing());
            window.OnHide += () => _shot?.Return();
        }
        return view;
    }

    private Rect? FindThing()
    {
        if (About is not { } id || Scenes.Active.Find<ICityLayer>()?.GetCityObjectById((int)id).GetComponent<BoxCollider>() is not { } box)
            return null;
        var place = box.Transform.Position;
        return new Rect(new Vector2(place.X, place.Y) + box.Offset - box.Size / 2, box.Size);
    }
}
