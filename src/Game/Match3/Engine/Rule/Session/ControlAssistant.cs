using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework;
using Orvat.Framework.InputModule;
using Orvat.Framework.TimeScale;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Turns the pointer into the level's input.</summary>
public sealed class ControlAssistant : FrameworkBehaviour<IMatch3Scene>
{
    /// <summary>A tap that led into the level must not touch the field.</summary>
    private const float DelayBeforeInput = 0.2f;

    [Authored] public Camera? controlCamera = null;
    [Inject] private ITimeScaleController _timeScaleController = null!;
    [Inject] private BaseMatch3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Inject] private IInput _inputModule = null!;
    [Inject] private Match3Field _field = null!;
    private Func<Vector2> _getPoint = null!;
    private PointerState _pointer;
    private Vector2 _screenSize;

    public bool IsLocked { get; set; }

    /// <summary>On the field.</summary>
    public Vector2 PointedPlace => GetPlace(_pointer);

    public bool IsControl() =>
        !IsLocked && _timeScaleController.CurrentTimeScale != 0
        && _sessionInfoModule.CurrentSessionInfo is { isPlaying: true } session
        && (!_match3SceneSubmodule.IsLevelCompleteEnabled || !session.IsCompleteTarget());

    public bool IsOverUI() => EventSystem.Current is not null && EventSystem.IsPointerOverInterface(_pointer.Id);

    protected override void OnWake()
    {
        base.OnWake();
        _getPoint = () => PointedPlace;
    }

    protected override void OnUpdate()
    {
        var rule = _sessionInfoModule.CurrentSessionInfo?.rule.OrNone();
        var pointer = _pointer = FindPointer(rule);
        if (!IsControl() || _inputModule.IsInputDisabled || rule is null)
            return;
        // Whoever lets go beside the field holds nothing any more, and in a turned window the finger lies somewhere else.
        var isTurned = _screenSize != Screen.Size;
        _screenSize = Screen.Size;
        if (isTurned || pointer.IsLost || pointer is { WentDown: false, IsDown: false, WentUp: false })
        {
            rule.InterruptInputHandle();
            return;
        }
        if (GameTime.Scaled.Now < rule.RunTime + DelayBeforeInput || IsOverUI())
            return;
        rule.Control(pointer.WentDown, pointer.IsDown, pointer.WentUp, _getPoint);
    }

    private Vector2 GetPlace(PointerState pointer) => controlCamera!.ScreenToWorld(pointer.Position).AsVector2();

    /// <summary>The latest finger plays. One that comes down beside the field while another one moves a chip doesn't disturb that.</summary>
    private PointerState FindPointer(LevelRule? rule)
    {
        var latest = Input.Pointer;
        if (latest.Id == _pointer.Id || rule?.HeldSlot is null || (latest.WentDown && _field.GetSlotByPosition(new Vector3(GetPlace(latest), 0)).Exists()))
            return latest;
        foreach (var pointer in Input.Pointers)
            if (pointer.Id == _pointer.Id)
                return pointer;
        return latest;
    }
}
