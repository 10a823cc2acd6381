using Engine.UI;
using Orvat.DeveVudodad.SkipButton.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>The window in which people talk. It plays the steps of its dialog one after the other and then goes.</summary>
public sealed class CharacterDialog : FrameworkBehaviour<CharactersModule>, IDataConsumer
{
    private readonly ReactiveProperty<int> _activeDialogState = new();
    private readonly Queue<BaseDialogAction> _actionQueue = [];

    [Inject] private DialogTracker _dialogTracker = null!;
    [Inject] private SkipCutsceneModule _skipCutsceneModule = null!;

    [Authored] private EventDialogPlayer _eventDialogPlayer = null!;
    [Authored] private CharacterDialogBackgroundController _characterDialogBackgroundController = null!;
    [Authored] private CharactersDialogAnalyticsLogger _charactersDialogAnalyticsLogger = null!;
    [Authored] private DialogInputGate _inputGate = null!;
    [Authored] private List<IDialogActionPlayer> _players = [];

    /// <summary>Where messages leave room for those who talk; none where they stand on a stage.</summary>
    [Authored] private RectTransform? _room = null;

    public event Action? OnHide;

    /// <summary>Raised with what somebody begins to say.</summary>
    public event Action<DialogMessage>? OnSpeak;

    /// <summary>What was said last.</summary>
    public DialogMessage? Message { get; private set; }

    /// <summary>How many steps the player has left behind.</summary>
    public ReadOnlyReactiveProperty<int> ActiveDialogState => _activeDialogState;

    public int LenghtDialog { get; private set; }

    public int NextStepsCount => _actionQueue.Count;

    public bool WasDialogSkipped { get; private set; }

    /// <summary>The part of the screen that messages leave free, in shares of it.</summary>
    public Rect? FreeRoom
    {
        get
        {
            if (_room?.SceneObject.GetComponentInParents<Canvas>() is not { } canvas)
                return null;
            var corners = _room.Rect;
            return Rect.FromMinMax(Share(corners.Min), Share(corners.Max));

            Vector2 Share(Vector2 corner) => canvas.WorldToScreen(_room.LocalToWorld(new Vector3(corner, 0))) / Screen.Size;
        }
    }

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<CharacterDialogSequence>() is not { } dialog)
            return;
        foreach (var step in dialog.DialogActions)
            _actionQueue.Enqueue(step);
        LenghtDialog = dialog.DialogActions.Count;
        _characterDialogBackgroundController.SetData(dialog.BackgroundIds);
        _charactersDialogAnalyticsLogger.SetDialogName(dialog.Name);
    }

    /// <summary>Runs on to the end.</summary>
    public void Skip() => WasDialogSkipped = _inputGate.IsHurried = true;

    protected override void OnStart() => Play().Forget();

    protected override void OnDestroy()
    {
        // What an answer asked to leave out belongs to this dialog.
        if (Container is not null)
            _dialogTracker.ResetTracking();
    }

    private async Task Play()
    {
        while (_actionQueue.TryDequeue(out var step))
        {
            using var cancellation = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
            try
            {
                var playing = Play(step, cancellation.Token);
                if (step.Wait || _activeDialogState.Value == 0)
                {
                    await playing;
                    await DialogInputGate.WaitUntilReadyForInputAsync(cancellation.Token);
                }
            }
            catch (Exception exception) when (exception is not OperationCanceledException)
            {
                // The next step may well be all right, and nobody could close the window.
                Log.Exception(exception);
            }
            if (IsDestroyed)
                return;
            await cancellation.CancelAsync();
            _activeDialogState.Value++;
        }
        _charactersDialogAnalyticsLogger.LogPreviousStepEnd(WasDialogSkipped);
        GetComponent<IView>()!.Hide();
        OnHide?.Invoke();
    }

    private async Task Play(BaseDialogAction step, CancellationToken cancellation)
    {
        if (step is DialogAction counted)
        {
            _charactersDialogAnalyticsLogger.LogDialogStep(counted);
            if (!_dialogTracker.CheckTracking())
                return;
        }
        // The button would lie on the card, and who hurries sees none.
        if (step is CharacterFactAction && !_inputGate.IsHurried)
            _skipCutsceneModule.HideSkipButton(false);
        else
            _skipCutsceneModule.ShowSkipButton();
        switch (step)
        {
            case EventDialogAction picture:
                await _eventDialogPlayer.Play(picture, cancellation);
                break;
            case DialogueBackgroundAction background:
                await _characterDialogBackgroundController.Play(background, cancellation);
                break;
            case DialogAction action:
                if (action is DialogMessage message)
                    OnSpeak?.Invoke(Message = message);
                if (_players.Find(player => player.CanPlay(action)) is { } player)
                    await player.PlayAsync(action, cancellation);
                else
                    Log.Error($"Could not find the player for {step}");
                break;
        }
    }
}
