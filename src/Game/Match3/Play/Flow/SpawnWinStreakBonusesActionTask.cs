using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework.Assets;
using Orvat.Framework.Graphs;
using Orvat.HollinOfUsko.WinStreak.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Brings the bonuses of a row of wins onto the board. It ends when they lie there, or when that takes too long.</summary>
public sealed class SpawnWinStreakBonusesActionTask : FrameworkActionTask<ExtraBonusesSpawner>
{
    private const float LongestSeconds = 4;

    [Inject] private ExtraBonusesSpawner _spawner = null!;
    [Inject] private WinStreakStartBonuses _bonuses = null!;
    [Inject] private WinStreakMatch3Config _config = null!;
    [Inject] private Match3Field _match3Field = null!;
    [Inject] private Content _content = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Inject] private IAssets _assets = null!;

    protected override void OnExecute()
    {
        var bonuses = _bonuses.Get();
        if (bonuses.Count == 0)
        {
            EndAction();
            return;
        }
        var centre = _match3Field.GetFieldCenterPosition();
        if (_config.GetEffectByWinStreakProgress(_bonuses.Stage) is { } opening && _assets.GetComponentFromAsset<IEffect>(opening) is { } effect)
            _content.EmitEffectAndPlay(effect, null, centre);
        var isMegaPinwheelEnabled = _sessionInfoModule.CurrentSessionInfo?.rule?.IsMegaPinwheelEnabled == true;
        _spawner.SpawnExtraBonuses([.. bonuses.Select(bonus => CreateSpawnData(bonus, centre, isMegaPinwheelEnabled))], _config.DelayBetweenBonusesSpawn, () => EndAction());
    }

    protected override void OnUpdate()
    {
        if (ElapsedTime >= LongestSeconds)
            EndAction();
    }

    private ExtraBonusSpawnData CreateSpawnData(BaseChip bonus, Vector3 centre, bool isMegaPinwheelEnabled) => new(
        (int)bonus.Match3ChipType, bonus, _config.GetFlyEffectByBonus(bonus, isMegaPinwheelEnabled), centre, _config.FlyEffectsDelay,
        _config.DelayBetweenFlyEffectAndSpawn);
}
