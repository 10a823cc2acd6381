/*
 * Drives a tutorial shadow with a hole at a target and an optional pointer made from a template.
 * Show sets both up from a TutorialShadowWithHintData, UpdateData applies the parts that its
 * UpdateMask names, and Hide takes them away. Completion goes out through InvokeComplete, either
 * at once or when a pointer's transition has ended. Changes to the hole are followed by MarkStale
 * on the shadow, and OnLateUpdate does the same when the target's area shifts. OnWake has to run
 * first, because it fetches the two components that the other methods use.
 */
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Gui.Impl;
using R3;
using UpdateParameters = Orvat.DeveVudodad.Tutorials.Impl.TutorialShadowWithHintData.UpdateParameters;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>Cuts the hole into the shadow beside it, and lets a pointer come and go.</summary>
public sealed class TutorialShadowWithHintController : FrameworkBehaviour<IGui>
{
    [Inject] private IGui _guiModule = null!;

    private ShadowMesh _shadow = null!;
    private RectBasedHoleFigure _hole = null!;
    /// <summary>
    /// Null while there is no pointer, and already null while the last one is still on its way out.
    /// </summary>
    private TweenedObjectHint? _hint;
    private TutorialShadowWithHintData _data = null!;
    /// <summary>
    /// The area found by the last check in OnLateUpdate, so that a target at rest doesn't mark the
    /// shadow stale every frame.
    /// </summary>
    private Rect _holeArea;

    public void Show(TutorialShadowWithHintData data)
    {
        _data = data;
        if (data.ShadowVisibility)
        {
            _hole.IsVisible = data.HoleVisibility;
            _hole.TargetRect = data.Target as RectTransform;
            // The complement of None has every bit set, so each HasFlag test passes and the hole
            // is set up in full, whatever UpdateMask holds.
            UpdateHoleData(data, ~UpdateParameters.None);
            _shadow.MarkStale();
        }
        if (data.HintVisibility)
            ShowHint(data, data.InvokeComplete);
        else
            data.InvokeComplete();
    }

    public void UpdateData(TutorialShadowWithHintData data)
    {
        var changes = data.UpdateMask;
        if (changes.HasFlag(UpdateParameters.ChangeContainer))
            SceneObject.SetParent(data.Container);
        if (changes.HasFlag(UpdateParameters.ShadowVisisbility))
            _shadow.Enabled = data.ShadowVisibility;
        if (changes.HasFlag(UpdateParameters.HoleVisibility))
            _hole.IsVisible = data.HoleVisibility;
        if (changes.HasFlag(UpdateParameters.HintVisibility))
            ChangeHintVisibility(data);
        // A new target takes a path of its own that updates the hole, marks the shadow and
        // completes. Without the return, completion would be raised twice.
        if (changes.HasFlag(UpdateParameters.Target))
        {
            UpdateHoleAndHintTarget(data);
            return;
        }
        UpdateHoleData(data, changes);
        if (_hint is not null)
        {
            UpdateHintData(_hint, data, changes);
            _hint.UpdatePosition();
        }
        _shadow.MarkStale();
        data.InvokeComplete();
    }

    /// <summary>
    /// Completion goes to the data last given to Show, since UpdateData doesn't replace _data. With
    /// a pointer, it waits until that has become invisible.
    /// </summary>
    public void Hide()
    {
        _shadow.Enabled = false;
        if (_hint is null)
            _data.InvokeComplete();
        else
            HideHint(_hint, () =>
            {
                SceneObject.Destroy();
                _data.InvokeComplete();
            });
    }

    protected override void OnWake()
    {
        base.OnWake();
        _shadow = SceneObject.RequireComponent<ShadowMesh>();
        _hole = SceneObject.RequireComponent<RectBasedHoleFigure>();
    }

    /// <summary>The hole stays with its target when that moves, or the screen changes.</summary>
    protected override void OnLateUpdate()
    {
        if (!_shadow.Enabled || !_hole.IsVisible || _hole.TargetRect.OrNone() is not { } target)
            return;
        var area = FigureTools.GetArea((RectTransform)Transform, target);
        if (area == _holeArea)
            return;
        _holeArea = area;
        _shadow.MarkStale();
    }

    private static void UpdateHintData(TweenedObjectHint hint, TutorialShadowWithHintData data, UpdateParameters changes)
    {
        if (changes.HasFlag(UpdateParameters.HintOffset))
            hint.Offset = new Vector3(data.HintOffset, 0);
        if (changes.HasFlag(UpdateParameters.HintRotation))
            hint.Rotation = new Vector3(0, 0, data.HintRotation);
        if (changes.HasFlag(UpdateParameters.HintScale))
            hint.Scale = data.HintScale;
    }

    private void UpdateHoleData(TutorialShadowWithHintData data, UpdateParameters changes)
    {
        if (changes.HasFlag(UpdateParameters.HoleType))
            _hole.Figure = data.HoleType;
        if (changes.HasFlag(UpdateParameters.HoleOffset))
            _hole.OffsetCenter = data.HolePositionOffset;
        if (changes.HasFlag(UpdateParameters.HoleSize))
            _hole.OffsetSize = data.HoleSizeOffset;
    }

    /// <summary>
    /// Acts only where the wish and the present state differ, so a repeated request does nothing.
    /// No callback is passed because UpdateData completes by itself, without waiting for the
    /// transition.
    /// </summary>
    private void ChangeHintVisibility(TutorialShadowWithHintData data)
    {
        if (data.HintVisibility && _hint is null)
            ShowHint(data, null);
        else if (!data.HintVisibility && _hint is not null)
            HideHint(_hint, null);
    }

    /// <summary>The old pointer goes before the hole moves and the new one comes.</summary>
    private void UpdateHoleAndHintTarget(TutorialShadowWithHintData data)
    {
        // Without an old pointer to replace, or with none wanted, there is no transition to wait
        // for, so the hole moves at once.
        if (_hint is not { } old || !data.HintVisibility)
        {
            MoveHole();
            _data.InvokeComplete();
            return;
        }
        // The field takes the new pointer before the old one has gone, so later calls act on the
        // new one; the sequence keeps the old one through a local. CreateHint applies all pointer
        // settings, not just those in the mask.
        _hint = CreateHint(data);
        var sequence = _guiModule.CreateViewSequence();
        sequence.Add(old.View, ViewState.Invisible, onComplete: old.SceneObject.Destroy);
        sequence.Add(_hint.View, ViewState.Visible, MoveHole, data.InvokeComplete);
        sequence.Execute();

        void MoveHole()
        {
            // A target that isn't a RectTransform becomes null here, and OnLateUpdate then follows
            // nothing, while the pointer still gets the Transform itself.
            _hole.TargetRect = data.Target as RectTransform;
            UpdateHoleData(data, data.UpdateMask);
            _shadow.MarkStale();
        }
    }

    private void ShowHint(TutorialShadowWithHintData data, Action? onComplete)
    {
        _hint = CreateHint(data);
        var sequence = _guiModule.CreateViewSequence();
        sequence.Add(_hint.View, ViewState.Visible, onComplete: onComplete);
        sequence.Execute();
    }

    private TweenedObjectHint CreateHint(TutorialShadowWithHintData data)
    {
        var hint = data.HintTemplate!.Create(SceneObject).RequireComponent<TweenedObjectHint>();
        UpdateHintData(hint, data, ~UpdateParameters.None);
        hint.Target = data.Target;
        return hint;
    }

    private void HideHint(TweenedObjectHint hint, Action? onComplete)
    {
        _hint = null;
        // Subscribed before Hide is called, so that a change to Invisible during that call isn't
        // missed. Take(1) keeps the destruction and the callback from running twice.
        hint.View.State.Where(state => state == ViewState.Invisible).Take(1).Subscribe(_ =>
        {
            hint.SceneObject.Destroy();
            onComplete?.Invoke();
        });
        hint.View.Hide();
    }
}
