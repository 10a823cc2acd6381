/*
 * Stands between the pointer and the level: it brings together the camera, the input module, the
 * scene and the session info. IsLocked lets other code close the input from outside.
 */
using Orvat.Framework;
using Orvat.Framework.InputModule;
using Orvat.Framework.TimeScale;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Turns the pointer into the level's input.</summary>
public sealed class ControlAssistant : FrameworkBehaviour<IMatch3Scene>
{
    /// <summary>
    /// May be null when nothing is authored, so check it before turning screen points into field
    /// points.
    /// </summary>
    [Authored] public Camera? controlCamera = null;
    [Inject] private ITimeScaleController _timeScaleController = null!;
    [Inject] private BaseMatch3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Inject] private IInput _inputModule = null!;

    /// <summary>
    /// One shared switch, not a count of lockers: the last value written holds for all who use it.
    /// </summary>
    public bool IsLocked { get; set; }

    public bool IsControl() => throw new NotImplementedException();

    public bool IsOverUI() => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();

    protected override void OnUpdate() => throw new NotImplementedException();
}
