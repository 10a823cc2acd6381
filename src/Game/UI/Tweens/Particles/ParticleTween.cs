namespace Orvat.Framework.OrvatTween.Impl.Particles;

/// <summary>A step that shows particles below its target for a while.</summary>
public sealed class ParticleTween(Transform target, Engine.Particles? template, IDurationData durationData, bool isDependent) : ITween
{
    private GameTimer? _timer;
    private Engine.Particles? _instance;
    private Action? _onComplete;

    public bool IsDependent => isDependent;

    public float Play(float rootDuration)
    {
        var (seconds, delay) = durationData.GetValue(rootDuration);
        _timer?.Dispose();
        if (delay > 0)
            _timer = GameTimer.After(delay, () => Show(seconds));
        else
            Show(seconds);
        return isDependent ? rootDuration : delay + seconds;
    }

    public void Play() => Play(0);

    public void OnComplete(Action handler) => _onComplete += handler;

    public void GoToEnd() => Stop();

    public void Stop()
    {
        _timer?.Dispose();
        _timer = null;
        if (_instance.Exists())
            _instance.SceneObject.Destroy();
        _instance = null;
    }

    public void Pause()
    {
        if (_timer is null)
            return;
        _timer.IsPaused = true;
        _instance?.Pause();
    }

    public void Resume()
    {
        if (_timer is null)
            return;
        _timer.IsPaused = false;
        if (_instance is { IsPaused: true })
            _instance.Play();
    }

    private void Show(float seconds)
    {
        if (template is null)
            Log.Error($"The particle step for {target.SceneObject.Name} has no particles");
        else
            _instance = template.Create(target.SceneObject);
        _instance?.Play();
        _timer = GameTimer.After(seconds, () =>
        {
            Stop();
            var completed = _onComplete;
            _onComplete = null;
            completed?.Invoke();
        });
    }
}
