namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>All tasks at one of their steps, below each other.</summary>
public sealed class DailyQuestStepTasksContainer : Component
{
    private readonly List<DailyQuestTask> _rows = [];

    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private SceneObject _task = null!;
    [Authored] private float _delayBetweenShowTask = 0.07f;

    public event Action<DailyQuestTask>? OnTaskClick;

    /// <summary>Ends when the last one begins to come.</summary>
    public async ValueTask ShowAsync(IReadOnlyList<ITask> tasks, int stepIndex, CancellationToken cancellation)
    {
        foreach (var task in tasks)
        {
            var row = _instantiator.Create(_task, SceneObject).RequireComponent<DailyQuestTask>();
            row.Initialize(task, stepIndex);
            row.OnClick += clicked => OnTaskClick?.Invoke(clicked);
            row.Show(_rows.Count * _delayBetweenShowTask);
            _rows.Add(row);
        }
        await Wait.Seconds(_rows.Count * _delayBetweenShowTask, cancellation: cancellation);
    }

    public async ValueTask HideAsync(CancellationToken cancellation)
    {
        await Task.WhenAll(_rows.Select(row => row.HideAsync(cancellation).AsTask()));
        cancellation.ThrowIfCancellationRequested();
        _rows.ForEach(row => row.SceneObject.Destroy());
        _rows.Clear();
    }
}
