using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Makes a merge feel good: the new thing pops up in a burst of sparks, and the points rise from it. Nobody waits for any of it.</summary>
public sealed class MergeAnimationsPlayer : Component
{
    private const float SecondsOfEffect = 1.5f;

    [Inject] private ICardsDataProvider _cardsDataProvider = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private ITweenSequenceData _showCardTween = null!;

    /// <summary>Above the table.</summary>
    [Authored] private SceneObject _container = null!;
    [Authored] private SceneObject _vfxDefault = null!;
    [Authored] private SceneObject _vfxGreat = null!;
    [Authored] private SceneObject _vfxFinal = null!;
    [Authored] private ISoundData? _defaultSoundData = null;
    [Authored] private ISoundData? _greatSoundData = null;
    [Authored] private ISoundData? _finalSoundData = null;

    /// <summary>Its text is the number of points.</summary>
    [Authored] private Text _pointsTemplate = null!;

    public void PlayMerge(MergeCardsTurnData turn, CardView made)
    {
        var (effect, sound) = turn.IsFinalMerge ? (_vfxFinal, _finalSoundData)
            : _cardsDataProvider.IsLevelWithDefaultMergeEffect(turn.ResultCardData.Level - 1) ? (_vfxDefault, _defaultSoundData)
            : (_vfxGreat, _greatSoundData);
        if (sound is not null)
            _sound.PlaySound(sound);
        _showCardTween.CreateTweenSequence(made.Picture).Play(0);
        ShowAsync(_instantiator.Create(effect, _container), made.Transform.Position).Forget();
        if (turn.RewardsPoints <= 0)
            return;
        var points = _instantiator.Create(_pointsTemplate, _container);
        points.Value = $"+{turn.RewardsPoints}";
        ShowAsync(points.SceneObject, made.Transform.Position).Forget();
    }

    private async Task ShowAsync(SceneObject effect, Vector3 position)
    {
        effect.Transform.Position = position;
        await Wait.Seconds(SecondsOfEffect);
        effect.OrNone()?.Destroy();
    }
}
