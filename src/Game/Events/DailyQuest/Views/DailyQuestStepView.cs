using Engine.UI;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>The tasks of one step, and a button for each of the others.</summary>
public sealed class DailyQuestStepView : Component
{
    [Authored] private List<DailyQuestStepButton> _stepButtons = [];
    [Authored] private DailyQuestStepTasksContainer _tasksContainer = null!;

    private IReadOnlyList<ITask> _tasks = [];

    /// <summary>With the step that is shown from now on.</summary>
    public event Action<int>? OnChangeStep;

    public event Action<DailyQuestTask>? OnTaskClick;

    public int CurrentStepIndex { get; private set; }

    public void Initialize(IReadOnlyList<ITask> tasks, int stepsCount, int currentStepIndex)
    {
        (_tasks, CurrentStepIndex) = (tasks, currentStepIndex);
        for (var step = 0; step < _stepButtons.Count; step++)
        {
            _stepButtons[step].SceneObject.SetActive(step < stepsCount);
            _stepButtons[step].Initialize(step, step == currentStepIndex, stepIndex => ChangeStepAsync(stepIndex).Quietly().Forget());
        }
        _tasksContainer.OnTaskClick += task => OnTaskClick?.Invoke(task);
        _tasksContainer.ShowAsync(tasks, currentStepIndex, DestroyToken).Quietly().Forget();
    }

    /// <summary>The old tasks go before the new ones come, and the buttons rest meanwhile.</summary>
    public async ValueTask ChangeStepAsync(int stepIndex)
    {
        if (stepIndex == CurrentStepIndex)
            return;
        _stepButtons[CurrentStepIndex].UnselectAsync(DestroyToken).Quietly().Forget();
        _stepButtons[stepIndex].SelectAsync(DestroyToken).Quietly().Forget();
        CurrentStepIndex = stepIndex;
        OnChangeStep?.Invoke(stepIndex);
        SetStepButtonsInteractable(false);
        await _tasksContainer.HideAsync(DestroyToken);
        // Another step may have been asked for by the last stone of this one.
        if (CurrentStepIndex != stepIndex)
            return;
        await _tasksContainer.ShowAsync(_tasks, stepIndex, DestroyToken);
        SetStepButtonsInteractable(true);
    }

    public void SetStepButtonsInteractable(bool value) => _stepButtons.ForEach(button => button.SetInteractable(value));
}

public sealed class DailyQuestStepButton : Component
{
    [Inject] private IDailyQuestsModel _model = null!;

    [Authored] private Button _button = null!;
    [Authored] private Image _token = null!;
    [Authored] private Text _stepText = null!;
    [Authored] private SceneObject _activeBack = null!;
    [Authored] private ITweenSequenceData _showBackTween = null!;
    [Authored] private ITweenSequenceData _hideBackTween = null!;

    public void Initialize(int stepIndex, bool isSelected, Action<int> select)
    {
        _token.Sprite = _model.GetStepTokenSprite(stepIndex);
        _stepText.Value = $"{stepIndex + 1}";
        _activeBack.SetActive(isSelected);
        _button.Clicked += () => select(stepIndex);
    }

    public void SetInteractable(bool value) => _button.Interactable = value;

    public async ValueTask SelectAsync(CancellationToken cancellation)
    {
        _activeBack.SetActive(true);
        await _showBackTween.PlayAsync(_activeBack.Transform, cancellation);
    }

    public ValueTask UnselectAsync(CancellationToken cancellation) => _hideBackTween.PlayAsync(_activeBack.Transform, cancellation);
}
