namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A view that plays a figure's animations. Actions may be missing; they run once the animation is over.</summary>
public interface ISkeletalStepView
{
    bool IsDestroyAnimationPlayed { get; }

    void OnViewCreate(Action? onComplete);

    void OnViewIdle(Action? onComplete);

    void OnViewClick(Action? onComplete);

    /// <summary>Lasts exactly the given time.</summary>
    void OnViewLayerHit(float forceDuration, Action? onComplete);

    void OnViewLayerDestroy(Action? onComplete);

    void OnViewLayerGlitting(Action? onComplete);

    void OnViewLayerHintIdle(Action? onComplete, bool isLoop);

    void Stop();

    bool IsAnimationPlayed(AnimationType type);
}
