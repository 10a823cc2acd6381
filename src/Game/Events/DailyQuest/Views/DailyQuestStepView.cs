using Engine.UI;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>The tasks of one step, and a button for each of the others.</summary>
public sealed class DailyQuestStepView : Component
{
    private const float SecondsBetweenTasks = 0.08f;

    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private List<DailyQuestStepButton> _stepButtons = [];
    [Authored] private SceneObject _tasksContainer = null!;
    [Authored] private SceneObject _taskTemplate = null!;

    private IReadOnlyList<ITask> _tasks = [];

    /// <summary>With the step that is shown from now on.</summary>
    public event Action<int>? OnChangeStep;

    public event Action<DailyQuestTask>? OnTaskClick;

    public int CurrentStepIndex { get; private set; } = -1;

    public void Initialize(IReadOnlyList<ITask> tasks, int stepsCount, int currentStepIndex)
    {
        _tasks = tasks;
        for (var step = 0; step < _stepButtons.Count; step++)
        {
            _stepButtons[step].SceneObject.SetActive(step < stepsCount);
            _stepButtons[step].Initialize(step, ChangeStep);
        }
        ChangeStep(currentStepIndex);
    }

    public void ChangeStep(int stepIndex)
    {
        if (stepIndex == CurrentStepIndex)
            return;
        var isFirst = CurrentStepIndex < 0;
        CurrentStepIndex = stepIndex;
        for (var step = 0; step < _stepButtons.Count; step++)
            _stepButtons[step].SetSelected(step == stepIndex);
        foreach (var old in _tasksContainer.Children.ToArray())
            old.Destroy();
        for (var i = 0; i < _tasks.Count; i++)
        {
            var task = _instantiator.Create(_taskTemplate, _tasksContainer).RequireComponent<DailyQuestTask>();
            task.Initialize(_tasks[i], stepIndex);
            task.OnClick += clicked => OnTaskClick?.Invoke(clicked);
            task.Show(i * SecondsBetweenTasks);
        }
        if (!isFirst)
            OnChangeStep?.Invoke(stepIndex);
    }
}

public sealed class DailyQuestStepButton : Component
{
    [Inject] private IDailyQuestsModel _model = null!;

    [Authored] private Button _button = null!;
    [Authored] private Image _token = null!;
    [Authored] private SceneObject _selected = null!;

    public void Initialize(int stepIndex, Action<int> select)
    {
        _token.Sprite = _model.GetStepTokenSprite(stepIndex);
        _button.Clicked += () => select(stepIndex);
    }

    public void SetSelected(bool isSelected) => _selected.SetActive(isSelected);
}
