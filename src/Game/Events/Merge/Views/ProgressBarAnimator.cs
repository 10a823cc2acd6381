using Engine.UI;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Shows what a merge has brought: its points rise from it, the star at the bar answers, and the bar fills.</summary>
public sealed class ProgressBarAnimator : Component
{
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private MergeProgressBarController _progressBarController = null!;

    /// <summary>Its text is the number of points.</summary>
    [Authored] private Text _addPointsAnimatorTemplate = null!;
    [Authored] private ITweenSequenceData _showTween = null!;

    /// <summary>Above the table.</summary>
    [Authored] private SceneObject _addPointsAnimatorContainer = null!;
    [Authored] private Transform _tokensIconObject = null!;
    [Authored] private ITweenSequenceData _tokensIconReactionTween = null!;

    private int _rising;
    private int _points;

    public bool IsAnimating => _rising > 0 || _progressBarController.IsAnimating;

    public async ValueTask ShowAnimationAsync(int pointsToAdd, int collectedPointsAfterMerge, Vector3 position)
    {
        _rising++;
        _points = collectedPointsAfterMerge;
        var label = _instantiator.Create(_addPointsAnimatorTemplate, _addPointsAnimatorContainer);
        label.Value = $"+{pointsToAdd}";
        label.Transform.Position = position;
        await _showTween.PlayAsync(label.Transform, DestroyToken);
        DestroyToken.ThrowIfCancellationRequested();
        label.SceneObject.Destroy();
        _tokensIconReactionTween.CreateTweenSequence(_tokensIconObject).Play(0);
        _rising--;
        _progressBarController.ShowProgress(_points);
    }

    /// <summary>Who leaves at once gets the gift that the last merge has reached all the same.</summary>
    protected override void OnDisable()
    {
        if (_rising > 0)
            _progressBarController.ShowProgress(_points);
    }
}
