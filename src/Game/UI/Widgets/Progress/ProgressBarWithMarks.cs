namespace Orvat.Framework.Gui.Impl;

/// <summary>A mark once passed stays so, even when the bar goes back.</summary>
public sealed class ProgressBarWithMarks : ProgressBar, IProgressBarWithMarks
{
    private readonly List<SceneObject> _marks = [];
    private readonly List<IInitializableView> _marksViews = [];
    private readonly HashSet<int> _shownMarksIndexes = [];

    [Authored] private SceneObject? _markTemplate = null;
    [Authored] private float[] _marksValues = [];

    public float[] MarksValues
    {
        get => _marksValues;
        set
        {
            _marksValues = value;
            RebuildMarks();
            UpdateCurrentProgress(CurrentProgress.CurrentValue);
        }
    }

    public void SetMarkTemplate(SceneObject template) => _markTemplate = template;

    public override void UpdateCurrentProgress(float progress)
    {
        base.UpdateCurrentProgress(progress);
        for (var i = 0; i < _marksViews.Count; i++)
        {
            var view = _marksViews[i];
            if (progress < _marksValues[i] || _shownMarksIndexes.Contains(i)
                || view.State.CurrentValue is not (ViewState.Invisible or ViewState.Hiding))
                continue;
            view.Show();
            _shownMarksIndexes.Add(i);
        }
    }

    protected override void OnWake()
    {
        RebuildMarks();
        base.OnWake();
    }

    private void RebuildMarks()
    {
        // New marks know nothing of what the old ones had shown.
        _shownMarksIndexes.Clear();
        ProgressMarks.Rebuild(_marks, _marksViews, Filler?.Rect, _markTemplate, _marksValues);
        foreach (var view in _marksViews)
            view.Init(ViewState.Invisible);
    }
}
