using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The number of bonuses that went off one after the other, near the one that made it a combo.</summary>
public sealed class ComboCounter : FrameworkBehaviour<Match3SceneSubmodule>, IDataConsumer
{
    [Inject] private Match3SceneSubmodule _m3SceneSubmodule = null!;
    [Inject] private BonusCombo _combo = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private Match3Field _match3Field = null!;
    [Authored] private Text _text = null!;
    [Authored] private CompositeAnimatedWindow? _compositeAnimatedWindow = null;

    /// <summary>In units of the field, like the bounds.</summary>
    [Authored] private Vector2 _baseOffset = default;

    /// <summary>The size of the box around the field's middle that the number keeps to.</summary>
    [Authored] private Vector2 _fieldBounds = default;

    private IDisposable? _comboNumberSubscription;
    private int _lastComboValue;
    private double _endTime;

    private bool IsPlayersTurn => _sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is { Mode.CurrentValue: PlayingMode.Wait };

    public void SetData(IDataProvider? dataProvider)
    {
        if (_compositeAnimatedWindow is null)
            Log.Warning("CompositeAnimatedWindow is null");
        else if (dataProvider is not null)
            Place(_compositeAnimatedWindow.Transform, FindPosition(dataProvider.GetData<Vector3>()));
    }

    public void OnComboEnded() => _compositeAnimatedWindow?.Hide();

    protected override void OnStart()
    {
        _match3Module.OnSessionFail += OnSessionFail;
        _comboNumberSubscription = _combo.ComboNumber.Subscribe(Count);
    }

    /// <summary>Whoever is to move wants to see the whole board.</summary>
    protected override void OnUpdate()
    {
        if (_lastComboValue > 0 && (GameTime.Scaled.Now >= _endTime || IsPlayersTurn))
            OnComboEnded();
    }

    protected override void OnDestroy()
    {
        _comboNumberSubscription?.Dispose();
        _match3Module.OnSessionFail -= OnSessionFail;
    }

    /// <summary>The interface has a camera of its own, so the way leads over the screen.</summary>
    private static void Place(Transform window, Vector3 position)
    {
        var canvas = window.SceneObject.GetComponentInParents<Canvas>()!;
        window.Position = canvas.ScreenToWorld(GameCamera.camera!.WorldToScreen(position));
    }

    private Vector3 FindPosition(Vector3 content)
    {
        if (_match3Field.SceneFolder.OrNone() is not { } folder || _sessionInfoModule.CurrentSessionInfo?.Design is not { } design)
            return Vector3.Zero;
        var center = folder.Position.To2D() + design.fieldSize.ToVector2() * _m3SceneSubmodule.M3Settings.SlotSize / 2;
        return Vector2.Clamp(content.To2D() + _baseOffset, center - _fieldBounds / 2, center + _fieldBounds / 2).To3D();
    }

    /// <summary>A lower number belongs to the next combo, which gets its own counter. The player may have begun it while the field still moved.</summary>
    private void Count(int combo)
    {
        if (combo <= _lastComboValue)
        {
            if (_lastComboValue > 0)
                _comboNumberSubscription?.Dispose();
            _endTime = 0;
            return;
        }
        _endTime = GameTime.Scaled.Now + _m3SceneSubmodule.M3Settings.ComboProlongationDuration;
        _text.Value = $"{combo}";
        _lastComboValue = combo;
    }

    private void OnSessionFail(ILevelSession session) => SceneObject.Destroy();
}
