namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Says that something is new, until a while after the player has seen it.</summary>
public sealed class NewBadge : Component
{
    /// <summary>Seconds that are not worth a wait.</summary>
    private const float LeastDelay = 0.01f;

    private GameTimer? _hiding;

    public void Show(bool isNew = true) => SceneObject.SetActive(isNew);

    /// <summary>A badge that is about to go keeps its time.</summary>
    public void Hide(float delay)
    {
        if (!SceneObject.IsActiveSelf || _hiding is not null)
            return;
        if (delay < LeastDelay)
            SceneObject.SetActive(false);
        else
            _hiding = GameTimer.After(delay, () => SceneObject.SetActive(false), owner: this);
    }

    protected override void OnDisable()
    {
        if (_hiding is null)
            return;
        _hiding.Dispose();
        _hiding = null;
        SceneObject.SetActive(false);
    }
}
