using Engine.Animation;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>What it gives in passing, and a picture of what happens to whoever stops there. Some wander, and look different.</summary>
public sealed class JuuskoSectorView : FrameworkBehaviour<IJuuskoModel>
{
    private const float ShiftSeconds = 0.2f;

    [Inject] private IJuuskoModel _juuskoModel = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _pointsText = null!;
    [Authored] private Image _picture = null!;

    /// <summary>How much of it there is, or which roll it takes.</summary>
    [Authored] private Text _countText = null!;
    [Authored] private SceneObject _greenGlowSector = null!;
    [Authored] private Transform _container = null!;
    [Authored] private ITweenSequenceData _landTweenData = null!;
    [Authored] private ITweenSequenceData _activateTweenData = null!;
    [Authored] private ITweenSequenceData _hideTypeTween = null!;
    [Authored] private ITweenSequenceData _showTypeTween = null!;

    /// <summary>How far a rocket pushes it aside.</summary>
    [Authored] private float _offsetDistance = 12;
    [Authored] private JuuskoSectorLooks _looks = null!;
    [Authored] private BubbleHint _bubbleHint = null!;
    [Authored] private SceneObject _textHint = null!;
    [Authored] private SceneObject _rewardsHint = null!;

    private int _sectorIndex;

    public void SetState(int sectorIndex, JuuskoSector sector)
    {
        _sectorIndex = sectorIndex;
        _pointsText.Value = $"{sector.EventPoints}";
        _greenGlowSector.SetActive(false);
        SetType(sector.SectorType, isDynamic: false);
    }

    public void SetType(JuuskoSectorType type, bool isDynamic)
    {
        var look = _looks.Find(type.Type, isDynamic);
        _picture.Sprite = look?.Sprite;
        _countText.Value = type.Type switch
        {
            JuuskoSectorTypes.Points or JuuskoSectorTypes.Crystals or JuuskoSectorTypes.FreeMoves => $"{type.Count}",
            JuuskoSectorTypes.Prison or JuuskoSectorTypes.Chest => $">{type.Condition}",
            _ => "",
        };
        if (type.Type == JuuskoSectorTypes.Chest)
            _bubbleHint.OverrideBubbleHintTemplate(_rewardsHint, new DataProvider(_juuskoModel.GetChestRewardsInfos(type.Count)));
        else
            _bubbleHint.OverrideBubbleHintTemplate(look is { HintKey.Length: > 0 } ? _textHint : null, null);
        _bubbleHint.HintText = look is { HintKey.Length: > 0 } ? _localization.Format(look.HintKey, type.Count) : "";
    }

    /// <summary>Somebody sets foot on it, and takes its points along.</summary>
    public void Land()
    {
        _landTweenData.CreateTweenSequence(_container).Play(0);
        _pointsText.SceneObject.SetActive(false);
    }

    /// <summary>Whoever comes next gets points as well.</summary>
    public void Leave()
    {
        if (_pointsText.SceneObject.IsActiveSelf)
            return;
        _pointsText.SceneObject.SetActive(true);
        _showTypeTween.CreateTweenSequence(_pointsText.Transform).Play(0);
    }

    /// <summary>Out of the way, and back again.</summary>
    public void ShowAnimShiftFromRocket()
    {
        // The ring is square: away from its middle is sideways, or up or down.
        var place = Transform.LocalPosition;
        var away = MathF.Abs(place.X) > MathF.Abs(place.Y) ? new Vector3(MathF.Sign(place.X), 0, 0) : new Vector3(0, MathF.Sign(place.Y), 0);
        var shift = _container.MoveLocalTo(away * _offsetDistance, ShiftSeconds).With(Ease.InOutSine);
        (shift.Loops, shift.IsPingPong) = (2, true);
        shift.Play();
    }

    public async ValueTask ActivateAsync(CancellationToken cancellation)
    {
        _greenGlowSector.SetActive(true);
        await _activateTweenData.PlayAsync(_picture.Transform, cancellation);
        cancellation.ThrowIfCancellationRequested();
        _greenGlowSector.SetActive(false);
    }

    public async ValueTask OverrideTypeAsync(JuuskoSectorType type, CancellationToken cancellation)
    {
        await _hideTypeTween.PlayAsync(_picture.Transform, cancellation);
        cancellation.ThrowIfCancellationRequested();
        SetType(type, isDynamic: false);
        await _showTypeTween.PlayAsync(_picture.Transform, cancellation);
    }

    public override string ToString() => $"sector {_sectorIndex}";
}

/// <summary>The pictures of all kinds.</summary>
public sealed class JuuskoSectorLooks : DataAsset
{
    [Authored] private List<JuuskoSectorLook> _looks = [];

    /// <summary>What may be in a parcel.</summary>
    public IReadOnlyList<JuuskoSectorLook> Surprises =>
        _looks.FindAll(look => look is { IsDynamic: false, Type: not (JuuskoSectorTypes.Points or JuuskoSectorTypes.Random) });

    public JuuskoSectorLook? Find(JuuskoSectorTypes type, bool isDynamic) => _looks.Find(look => look.Type == type && look.IsDynamic == isDynamic);
}

public sealed class JuuskoSectorLook
{
    [Authored] private JuuskoSectorTypes _type = JuuskoSectorTypes.Points;

    /// <summary>For one that wanders.</summary>
    [Authored] private bool _isDynamic = false;
    [Authored] private Sprite? _sprite = null;
    [Authored] private string _hintKey = "";

    public JuuskoSectorTypes Type => _type;

    public bool IsDynamic => _isDynamic;

    public Sprite? Sprite => _sprite;

    public string HintKey => _hintKey;
}
