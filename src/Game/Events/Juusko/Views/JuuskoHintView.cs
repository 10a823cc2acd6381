using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>The line in the middle of the board: counts what a way gives, and tells what holds Barbara up.</summary>
public sealed class JuuskoHintView : FrameworkBehaviour<ILocalization>
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _text = null!;
    [Authored] private ITweenSequenceData _bounceTweenData = null!;

    /// <summary>With a place for the roll that is too low.</summary>
    [Authored] private string _chestTextLocalKey = "";
    [Authored] private string _prisonTextLocalKey = "";
    [Authored] private string _randomTextLocalKey = "";
    [Authored] private float _readingSeconds = 0.7f;

    private int _movePointsCounter;

    public void SetHintBySectorType(JuuskoSectorType type) => Show(type.Type switch
    {
        JuuskoSectorTypes.Chest => _localization.Format(_chestTextLocalKey, type.Condition),
        JuuskoSectorTypes.Prison => _localization.Format(_prisonTextLocalKey, type.Condition),
        _ => "",
    });

    public void AddPoints(int points)
    {
        _movePointsCounter += points;
        _text.Value = $"+{_movePointsCounter}";
        _bounceTweenData.CreateTweenSequence(_text.Transform).Play(0);
    }

    public async ValueTask SetHintAsync(ITurnEvent turnEvent, CancellationToken cancellation)
    {
        switch (turnEvent)
        {
            case SectorMove move:
                AddPoints(move.MovePoints);
                break;
            case ActivatePointsSector points:
                AddPoints(points.Points);
                break;
            case ActivateChestSector or ActivatePrisonSector:
                SetHintBySectorType(((IEndTurnSectorActivationEvent)turnEvent).SectorType);
                break;
            case ActivateRandomSector:
                Show(_localization.GetText(_randomTextLocalKey));
                await Wait.Seconds(_readingSeconds, cancellation: cancellation);
                break;
            case ChestOpen or PrisonEscape { IsSuccess: true } or DynamicSectorsMove:
                Show("");
                break;
        }
    }

    private void Show(string text)
    {
        _movePointsCounter = 0;
        if (_text.Value == text)
            return;
        _text.Value = text;
        _bounceTweenData.CreateTweenSequence(_text.Transform).Play(0);
    }
}
