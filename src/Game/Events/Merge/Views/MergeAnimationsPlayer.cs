using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Makes a merge feel good: the new thing pops up in a burst of sparks, for which nobody waits, and the best ones get a show of their own.</summary>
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
    [Authored] private ISoundData? _defaultSoundData = null;
    [Authored] private ISoundData? _greatSoundData = null;
    [Authored] private FinalMergeEffect _finalMergeEffect = null!;
    [Authored] private ISoundData? _finalMergeEffectSoundData = null;

    public void PlayMerge(MergeCardsTurnData turn, CardView made)
    {
        var (effect, sound) = _cardsDataProvider.IsLevelWithDefaultMergeEffect(turn.ResultCardData.Level - 1) ? (_vfxDefault, _defaultSoundData) : (_vfxGreat, _greatSoundData);
        if (sound is not null)
            _sound.PlaySound(sound);
        _showCardTween.CreateTweenSequence(made.Picture).Play(0);
        ShowAsync(_instantiator.Create(effect, _container), made.Transform.Position).Forget();
    }

    /// <summary>Ends when the new thing lies on its cell, if the table is still there.</summary>
    public async Task PlayFinalMergeCardsAnimationAsync(CardView first, CardView second, CardView result)
    {
        _sound.PlaySound(_finalMergeEffectSoundData);
        var effect = _instantiator.Create(_finalMergeEffect, _container);
        effect.Transform.Position = result.Transform.Position;
        effect.Init(first, second, result, (RectTransform)_container.Transform);
        await effect.PlayAnimationsAsync(DestroyToken).Quietly();
        if (!IsDestroyed)
            await result.FlyHomeAsync();
    }

    private async Task ShowAsync(SceneObject effect, Vector3 position)
    {
        effect.Transform.Position = position;
        await Wait.Seconds(SecondsOfEffect);
        effect.OrNone()?.Destroy();
    }
}
