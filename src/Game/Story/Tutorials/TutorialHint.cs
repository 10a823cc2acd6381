using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Core;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>Somebody who explains something in a bubble.</summary>
public class TutorialHint : FrameworkBehaviour<ITutorial>, IDataConsumer
{
    [Inject] private IGui _guiModule = null!;

    [Authored] private IInitializableView _ballonView = null!;
    [Authored] private IInitializableView _portaitView = null!;
    [Authored] private Text _message = null!;
    [Authored] private SceneObject _continueTextContainer = null!;
    [Authored] private Image _portait = null!;

    private IInitializableView _view = null!;
    private TutorialHintData? _hintData;

    public void SetData(IDataProvider? dataProvider)
    {
        Unsubscribe();
        _hintData = dataProvider?.GetData<TutorialHintData>();
        if (_hintData is null)
            return;
        _hintData.OnHintDataShow += OnShow;
        _hintData.OnHindDataUpdate += OnUpdateData;
        _hintData.OnHintHide += OnHide;
        Apply(_hintData);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _view = SceneObject.RequireComponent<IInitializableView>();
        HideParts();
    }

    protected override void OnDestroy() => Unsubscribe();

    protected void HideParts()
    {
        _portaitView.Init(ViewState.Invisible);
        _ballonView.Init(ViewState.Invisible);
    }

    /// <summary>What was said goes before the new text comes.</summary>
    protected virtual void AddUpdate(IViewSequence sequence, TutorialHintData data)
    {
        sequence.Add(_ballonView, ViewState.Invisible);
        sequence.Add(_portaitView, ViewState.Invisible, onComplete: () => Apply(data));
    }

    protected void Apply(TutorialHintData data)
    {
        if (data.Phrase.Length > 0)
            _message.Value = data.Phrase;
        if (data.Portait is not null)
        {
            _portait.Sprite = data.Portait;
            _portait.SetNativeSize();
        }
        var rectangle = (RectTransform)Transform;
        (rectangle.AnchorMin, rectangle.AnchorMax) = (data.AnchorsMin, data.AnchorsMax);
        rectangle.AnchoredPosition = data.Position.AsVector2();
        rectangle.Rotation = data.Rotation;
        // A text in a mirrored bubble is mirrored twice.
        var scale = new Vector3(data.IsFlipDialog ? -1 : 1, 1, 1);
        rectangle.LocalScale = _message.Transform.LocalScale = _continueTextContainer.Transform.LocalScale = scale;
        _continueTextContainer.SetActive(data.IsEnableContinueText);
        _message.IsWrapped = data.IsWordWrapping;
        SceneObject.SiblingIndex = (SceneObject.Parent?.Children.Count ?? 1) - 1;
    }

    private void OnShow() => Play(sequence =>
    {
        sequence.Add(_view, ViewState.Visible);
        sequence.Add(_portaitView, ViewState.Visible);
        sequence.Add(_ballonView, ViewState.Visible);
    });

    private void OnUpdateData(TutorialHintData data) => Play(sequence =>
    {
        AddUpdate(sequence, data);
        sequence.Add(_portaitView, ViewState.Visible);
        sequence.Add(_ballonView, ViewState.Visible);
    });

    private void OnHide() => Play(sequence =>
    {
        sequence.Add(_ballonView, ViewState.Invisible);
        sequence.Add(_portaitView, ViewState.Invisible);
        sequence.Add(_view, ViewState.Invisible);
    });

    private void Play(Action<IViewSequence> fill)
    {
        var sequence = _guiModule.CreateViewSequence();
        fill(sequence);
        sequence.OnElementComplete += Complete;
        sequence.Execute();

        void Complete(ActionTask element)
        {
            sequence.OnElementComplete -= Complete;
            _hintData?.Complete?.Invoke();
        }
    }

    private void Unsubscribe()
    {
        if (_hintData is null)
            return;
        _hintData.OnHintDataShow -= OnShow;
        _hintData.OnHindDataUpdate -= OnUpdateData;
        _hintData.OnHintHide -= OnHide;
    }
}

/// <summary>A bubble that is used again and again. New words come without a farewell to the old ones.</summary>
public sealed class TutorialHintPreloaded : TutorialHint
{
    protected override void OnEnable() => HideParts();

    protected override void AddUpdate(IViewSequence sequence, TutorialHintData data) => Apply(data);
}
