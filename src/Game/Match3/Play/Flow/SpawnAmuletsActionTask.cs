using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Places the bonuses of the amulets that the player chose. It ends when they lie there, or when that takes too long: who teaches a move needs a board that rests.</summary>
public sealed class SpawnAmuletsActionTask : FrameworkActionTask<ExtraBonusesSpawner>
{
    private const float LongestSeconds = 4;

    [Inject] private ExtraBonusesSpawner _spawner = null!;
    [Inject] private BaseMatch3SceneSubmodule _match3SceneSubmodule = null!;

    private bool _isOnTheWay;

    public float DelayBetweenSpawnAndEndAction { get; set; }

    protected override void OnExecute()
    {
        _isOnTheWay = _match3SceneSubmodule.GetAmuletsSpawnBonusesAmount() > 0;
        var hasBonuses = _isOnTheWay;
        // Also without any: this clears the choice.
        _spawner.SpawnAmuletsBonuses(() => _isOnTheWay = false);
        if (!hasBonuses)
            EndAction();
    }

    protected override void OnUpdate()
    {
        if (ElapsedTime >= (_isOnTheWay ? LongestSeconds : DelayBetweenSpawnAndEndAction))
            EndAction();
    }
}
