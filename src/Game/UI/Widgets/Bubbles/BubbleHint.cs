using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Lets a button open a speech bubble, which goes after a while or with the next tap.</summary>
public class BubbleHint : FrameworkBehaviour<IInput>, IFocused
{
    [Inject] private IInput _inputModule = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private BubbleHintsModule _module = null!;

    [Authored] private Button? _hintButton = null;

    /// <summary>Has a <see cref="BubbleHintComponent"/>, and may have a <see cref="PopupWindowPositioner"/>.</summary>
    [Authored] private SceneObject? _bubleHint = null;
    [Authored] private float _displayDuraion = 1.5f;

    /// <summary>Whether the tap that closes the bubble also reaches what lies under it.</summary>
    [Authored] private bool _isOuterTapAvailable = true;

    private SceneObject? _bubble;
    private BubbleHintComponent? _bubbleHintComponent;
    private PopupWindowPositioner? _popupWindowPositioner;
    private TweenView? _bubbleTweenView;
    private GameTimer? _hiding;
    private int _shownInFrame;
    private bool _isHintDisabled;
    private bool _isInitialized;

    /// <summary>Never raised: the bubble gives the focus back by itself.</summary>
    public virtual event Action<IFocused>? OnComponentDisabled
    {
        add { }
        remove { }
    }

    public virtual SceneObject FocusObject => SceneObject;

    /// <summary>The parent of the bubble.</summary>
    [Authored]
    public Transform? PlaceHolder { get; set; }

    public string HintText
    {
        set => SetHintText(value);
    }

    public Sprite BubbleSprite
    {
        set => _bubbleHintComponent?.SetBubbleImage(value);
    }

    public string HintTextLocaleKey
    {
        set => SetTextLocaleKey(value);
    }

    public virtual bool OuterPressed(PointerEvent pointerEvent)
    {
        StopHiding();
        HideBubble();
        return _isOuterTapAvailable;
    }

    public virtual bool OuterReleased(PointerEvent pointerEvent) => _isOuterTapAvailable;

    /// <summary>Makes the bubble. A hint for which nobody did it before makes one without data.</summary>
    public virtual void Initialize(IDataProvider? dataProvider, bool isShowSingleReward)
    {
        _isInitialized = true;
        if (_bubleHint is null)
            return;
        _bubble = _instantiator.Create(_bubleHint, (PlaceHolder ?? Transform).SceneObject);
        _bubbleHintComponent = _bubble.GetComponent<BubbleHintComponent>();
        _popupWindowPositioner = _bubble.GetComponent<PopupWindowPositioner>();
        _bubbleTweenView = null;
        if (_bubbleHintComponent is null)
        {
            Log.Warning($"#Bubble#{SceneObject.Name} is not contain _bubbleHintComponent");
            return;
        }
        InitBubbleHintComponent(_bubbleHintComponent, dataProvider, isShowSingleReward);
        _bubbleTweenView = _bubbleHintComponent.BubbleTweenView;
        if (_bubbleTweenView is null)
            Log.Warning($"#Bubble#{SceneObject.Name} is not contain _bubbleTweenView");
        else
            _bubbleTweenView.Init(ViewState.Invisible);
    }

    public void ShowBubbleHintManually() => ShowBubbleHint();

    public void DisableHint()
    {
        if (_hintButton is null || _isHintDisabled)
            return;
        _isHintDisabled = true;
        _hintButton.Clicked -= ShowBubbleHint;
    }

    public void EnableHint()
    {
        if (_hintButton is null || !_isHintDisabled)
            return;
        _isHintDisabled = false;
        _hintButton.Clicked += ShowBubbleHint;
    }

    public void OverrideButton(Button? newButton)
    {
        if (_hintButton is not null)
            _hintButton.Clicked -= ShowBubbleHint;
        _isHintDisabled = false;
        _hintButton = newButton;
        if (newButton is not null)
            newButton.Clicked += ShowBubbleHint;
    }

    /// <summary>Without a template the button does nothing any more.</summary>
    public void OverrideBubbleHintTemplate(SceneObject? newTemplate, IDataProvider? dataProvider, bool isShowSingleReward = false)
    {
        _bubble.OrNone()?.Destroy();
        (_bubble, _bubbleHintComponent, _popupWindowPositioner, _bubbleTweenView) = (null, null, null, null);
        if (newTemplate is null)
        {
            DisableHint();
            return;
        }
        EnableHint();
        _bubleHint = newTemplate;
        Initialize(dataProvider, isShowSingleReward);
    }

    public void OverrideBubbleHintData(IDataProvider? dataProvider) => OverrideBubbleHintTemplate(_bubleHint, dataProvider);

    protected override void OnWake()
    {
        base.OnWake();
        if (!SceneObject.IsActive)
            return;
        if (!_isInitialized)
            Initialize(null, false);
        if (_hintButton is null || _isHintDisabled)
            return;
        // Whoever overrode the button before has attached it already.
        _hintButton.Clicked -= ShowBubbleHint;
        _hintButton.Clicked += ShowBubbleHint;
    }

    protected override void OnUpdate()
    {
        // A quick tap may go down and up in the same frame; its press must not close what its click opened.
        if (_bubbleTweenView.OrNone() is { State.CurrentValue: not ViewState.Invisible }
            && Engine.Input.WentDown(MouseButton.Left) && _shownInFrame != GameTime.Frame)
            HideBubble();
    }

    protected override void OnDestroy()
    {
        Unfocus();
        if (_hintButton is not null)
            _hintButton.Clicked -= ShowBubbleHint;
        StopHiding();
    }

    protected virtual void InitBubbleHintComponent(BubbleHintComponent component, IDataProvider? dataProvider, bool isShowSingleReward) =>
        component.Init(dataProvider, isShowSingleReward);

    /// <summary>What a click of the button does.</summary>
    protected virtual void ShowBubbleHint()
    {
        if (_module.IsHintsLocked || _bubbleTweenView.OrNone() is not { State.CurrentValue: ViewState.Invisible } bubble)
            return;
        if (!_inputModule.IsTargetRegistred(this))
            _inputModule.RegisterFocusTarget(this);
        _shownInFrame = GameTime.Frame;
        ComeToFront();
        bubble.Show();
        _popupWindowPositioner?.UpdatePosition(DestroyToken).Forget();
        StopHiding();
        _hiding = GameTimer.After(_displayDuraion, HideBubble, owner: this);
    }

    protected void SetHintText(string text) => _bubbleHintComponent?.SetHintText(text);

    protected void SetTextAlignment(TextAlignment alignment) => _bubbleHintComponent?.SetHintAlignment(alignment);

    protected void SetTextLocaleKey(string key) => _bubbleHintComponent?.SetHintTextLocaleKey(key);

    /// <summary>A list shows nothing beyond its edge, and what is drawn later, as a window's title is, would cover the bubble.</summary>
    private void ComeToFront()
    {
        if (_bubble!.GetComponent<Canvas>() is null)
            _bubble.BringInFront();
    }

    public void HideBubble()
    {
        Unfocus();
        _bubbleTweenView.OrNone()?.Hide();
    }

    private void Unfocus()
    {
        if (_inputModule?.IsTargetRegistred(this) == true)
            _inputModule.UnregisterFocusTarget(this);
    }

    private void StopHiding()
    {
        _hiding?.Dispose();
        _hiding = null;
    }
}
