using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>As long as the lesson lasts, a hand shows what to do next. It follows the table, so that nobody can get ahead of it.</summary>
public sealed class MergeLessonView : Component
{
    private const float SecondsOfWay = 1;
    private const float SecondsOfRest = 0.6f;

    [Inject] private IMergeTutorialService _tutorialService = null!;
    [Inject] private IMergeModel _mergeModel = null!;
    [Inject] private IMergeDragAndInput _mergeInput = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private MergeFieldView _mergeFieldView = null!;
    [Authored] private Transform _parcels = null!;
    [Authored] private Transform _hand = null!;
    [Authored] private SceneObject _bubble = null!;
    [Authored] private Text _words = null!;
    [Authored] private string _openKey = "";
    [Authored] private string _againKey = "";
    [Authored] private string _mergeKey = "";

    private float _time;

    protected override void OnUpdate()
    {
        var isLesson = _tutorialService.IsTutorialInProcess;
        var isHandShown = isLesson && !_mergeInput.IsMovingOrDragging.CurrentValue;
        _bubble.SetActive(isLesson);
        _hand.SceneObject.SetActive(isHandShown);
        _time = isHandShown ? (_time + GameTime.Delta) % (SecondsOfWay + SecondsOfRest) : 0;
        if (!isHandShown)
            return;
        if (_mergeModel.TryGetAvailableMove(out var move))
        {
            var (from, to) = (_mergeFieldView.GetCell(move.First).Transform.Position, _mergeFieldView.GetCell(move.Second).Transform.Position);
            var share = Math.Min(_time / SecondsOfWay, 1);
            Show(Vector3.Lerp(from, to, share * share * (3 - 2 * share)), _mergeKey);
        }
        else
        {
            var isFirst = !_mergeModel.GetFieldState().Cells.Any(entry => entry.Cell.Status == MergeCellStatus.Filled);
            Show(_parcels.Position, isFirst ? _openKey : _againKey);
        }
    }

    /// <summary>The shelves lie over the table, and the lesson waits.</summary>
    protected override void OnDisable()
    {
        _bubble.SetActive(false);
        _hand.SceneObject.SetActive(false);
    }

    private void Show(Vector3 place, string key)
    {
        _hand.Position = place;
        _words.Value = _localization.GetText(key);
    }
}
