namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>A step of a step-by-step sequence.</summary>
public interface ITween
{
    bool IsDependent { get; }

    /// <summary>Starts now and answers the root duration for the dependent steps that follow.</summary>
    float Play(float rootDuration);

    /// <summary>The handler runs once, at the end of the current or next play.</summary>
    void OnComplete(Action handler);

    void GoToEnd();

    void Play();

    void Stop();

    void Pause();

    void Resume();
}
