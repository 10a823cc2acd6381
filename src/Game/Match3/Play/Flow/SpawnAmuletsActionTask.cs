using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Places the bonuses of the amulets that the player chose.</summary>
public sealed class SpawnAmuletsActionTask : FrameworkActionTask<ExtraBonusesSpawner>
{
    [Inject] private ExtraBonusesSpawner _spawner = null!;
    [Inject] private BaseMatch3SceneSubmodule _match3SceneSubmodule = null!;

    public float DelayBetweenSpawnAndEndAction { get; set; }

    protected override void OnExecute()
    {
        var hasBonuses = _match3SceneSubmodule.GetAmuletsSpawnBonusesAmount() > 0;
        // Also without any: this clears the choice.
        _spawner.SpawnAmuletsBonuses();
        if (!hasBonuses)
            EndAction();
    }

    protected override void OnUpdate()
    {
        if (ElapsedTime >= DelayBetweenSpawnAndEndAction)
            EndAction();
    }
}
