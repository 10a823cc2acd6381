using Engine.UI;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Lets the player change their mind about statistics. Its row is there only where somebody wants them.</summary>
public sealed class StatisticsToggle : Component
{
    [Inject(Optional = true)] private Statistics? _statistics = null;

    [Authored] private SceneObject _row = null!;

    protected override void OnWake()
    {
        _row.SetActive(_statistics is { Collector: not null });
        if (_statistics is null)
            return;
        var toggle = SceneObject.RequireComponent<Toggle>();
        toggle.SetWithoutNotice(_statistics.IsAllowed);
        toggle.Changed += _statistics.Answer;
    }
}
