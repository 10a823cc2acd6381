using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>Has marks made for its values, and may have others that were placed by hand. Those come one after another.</summary>
public sealed class UskoProgressBarWithMarks : UskoProgressBar, IProgressBarWithMarks
{
    private readonly List<SceneObject> _marks = [];
    private readonly List<IInitializableView> _marksView = [];
    private readonly List<IInitializableView> _additiveMarksView = [];

    [Authored] private SceneObject? _markTemplate = null;
    [Authored] private float[] _marksValues = [];
    [Authored] private List<SceneObject> _additiveMarksObjects = [];

    public float[] MarksValues
    {
        get => _marksValues;
        set
        {
            _marksValues = value;
            RebuildMarks();
            UpdateDisplayedProgress(CurrentProgress.CurrentValue);
        }
    }

    public void SetMarkTemplate(SceneObject template) => _markTemplate = template;

    protected override void OnWake()
    {
        RebuildMarks();
        base.OnWake();
        foreach (var mark in _additiveMarksObjects)
        {
            var view = mark.RequireComponent<IInitializableView>();
            view.Init(ViewState.Invisible);
            _additiveMarksView.Add(view);
        }
    }

    protected override void UpdateDisplayedProgress(float progress)
    {
        base.UpdateDisplayedProgress(progress);
        ShowPassedMarks(_marksView, progress, showsOneOnly: false);
        ShowPassedMarks(_additiveMarksView, progress, showsOneOnly: true);
    }

    private void RebuildMarks()
    {
        ProgressMarks.Rebuild(_marks, _marksView, (RectTransform)Slider.Transform, _markTemplate, _marksValues);
        foreach (var view in _marksView)
            view.Init(ViewState.Invisible);
    }

    private void ShowPassedMarks(List<IInitializableView> views, float progress, bool showsOneOnly)
    {
        for (var i = 0; i < views.Count; i++)
        {
            if (i >= _marksValues.Length)
            {
                Log.Warning($"#ProgressBar# the amount [{i + 1}] of the view elements  is greater than the values");
                return;
            }
            if (progress < _marksValues[i] || views[i].State.CurrentValue is not (ViewState.Invisible or ViewState.Hiding))
                continue;
            views[i].Show();
            if (showsOneOnly)
                return;
        }
    }
}
