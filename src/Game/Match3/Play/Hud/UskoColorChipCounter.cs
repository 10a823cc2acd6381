using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts the chips of one colour that the level has yielded.</summary>
public sealed class UskoColorChipCounter : FrameworkBehaviour<Match3SceneSubmodule>
{
    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ScoreEffectPlayer _scoreEffectPlayer = null!;
    [Authored] private ItemColor _observeredColor = default;
    [Authored] private Text _txtCounter = null!;

    /// <summary>Lets each gain float over the field.</summary>
    [Authored] private bool _isScoreEffectEnabled = false;

    protected override void OnStart()
    {
        if (_match3Module.LevelSession.Value is { } running)
        {
            FollowSession(running);
            _match3SceneSubmodule.OnSolutionMatched += ShowMatchScore;
            _match3SceneSubmodule.OnCollectedResourceChipsByExplosion += ShowExplosionScore;
        }
        else
        {
            _match3Module.LevelSession.Subscribe(session =>
            {
                if (session is not null)
                    FollowSession(session);
                _txtCounter.Value = "0";
            }).AddTo(this);
        }
        _txtCounter.Value = "0";
    }

    protected override void OnDestroy()
    {
        _match3SceneSubmodule.OnSlotContentDestroyed -= ShowCount;
        _match3SceneSubmodule.OnSolutionMatched -= ShowMatchScore;
        _match3SceneSubmodule.OnCollectedResourceChipsByExplosion -= ShowExplosionScore;
    }

    private void FollowSession(ILevelSession session)
    {
        _match3SceneSubmodule.OnSlotContentDestroyed -= ShowCount;
        if (session.AllResourcesScores.ContainsKey((int)_observeredColor))
            _match3SceneSubmodule.OnSlotContentDestroyed += ShowCount;
    }

    private void ShowCount(BaseSlotContent content, HitInfo hitInfo)
    {
        if (_match3Module.LevelSession.Value?.AllResourcesScores.TryGetValue((int)_observeredColor, out var count) == true)
            _txtCounter.Value = $"{count}";
    }

    private void ShowMatchScore(MatchData match)
    {
        if (_isScoreEffectEnabled && match.CenterSlot is { } center && match.ContentsList is [IColoredMatchable first, ..] && first.Color == _observeredColor)
            ShowScore(center, match.ContentsList.Count(content => content is not BaseBlock));
    }

    private void ShowExplosionScore(Slot slot, int count)
    {
        if (_isScoreEffectEnabled)
            ShowScore(slot, count);
    }

    private void ShowScore(Slot slot, int count) =>
        _scoreEffectPlayer.ShowScore(slot.Transform.Position, count, ItemColor.Unknown, 1);
}
