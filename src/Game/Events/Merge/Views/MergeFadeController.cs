using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>The awning over the part of the table that is still to be won.</summary>
public sealed class MergeFadeController : Component
{
    [Inject] private IMergeModel _mergeModel = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private Transform _cloth = null!;
    [Authored] private ITweenSequenceData _hideTween = null!;
    [Authored] private ISoundData? _unlockSoundData = null;

    public void PlayHideFadeAnimation()
    {
        if (!SceneObject.IsActive)
        {
            // Another page lies over the table.
            SceneObject.SetActive(false);
            return;
        }
        if (_unlockSoundData is not null)
            _sound.PlaySound(_unlockSoundData);
        _hideTween.CreateTweenSequence(_cloth).OnComplete(() => SceneObject.SetActive(false)).Play(0);
    }

    protected override void OnStart() => SceneObject.SetActive(_mergeModel.GetFieldState().Cells.Any(entry => entry.Cell.Status == MergeCellStatus.Locked));
}
