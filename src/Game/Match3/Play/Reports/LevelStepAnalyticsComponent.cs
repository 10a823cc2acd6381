/*
 * Turns swaps, boosters and bought continuations into analytics signals on the SignalBus. OnWake
 * subscribes to the scene and the match-3 module, and OnDestroy undoes the same three
 * subscriptions. Swaps go straight to OnLevelStepSignal and are limited by level progress, while
 * boosters and continuations meet in Tell, which has no such limit. Without a current session
 * nothing is fired.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Tells each move that the player makes in the first levels, and in all of them what they take to help.</summary>
public sealed class LevelStepAnalyticsComponent : FrameworkBehaviour<IMatch3Scene>
{
    [Inject] private Match3SceneSubmodule _scene = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ICommonMatch3Config _config = null!;
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private ISideCharacterQuestsLauncher _sideQuests = null!;

    /// <summary>
    /// The highest main-level progress at which moves are still reported: with 10, a move at
    /// progress 10 is told and one at 11 is not.
    /// </summary>
    [Authored] private int _countAnalyzedLevels = 0;

    protected override void OnWake()
    {
        base.OnWake();
        _scene.OnSwapSuccess += OnSwapSuccess;
        _scene.OnBoosterUsed += OnBoosterUsed;
        _match3Module.OnSessionContinue += OnSessionContinue;
    }

    protected override void OnDestroy()
    {
        _scene.OnSwapSuccess -= OnSwapSuccess;
        _scene.OnBoosterUsed -= OnBoosterUsed;
        _match3Module.OnSessionContinue -= OnSessionContinue;
    }

    /// <summary>
    /// An empty slot gives an empty name. The colour is appended directly to the short name, and
    /// just for chips that have one.
    /// </summary>
    private static string NameOf(BaseChip? chip, bool isWithColour) =>
        chip is null ? "" : isWithColour && chip is IColoredMatchable { Color: var colour } ? $"{chip.shortName}{colour}" : chip.shortName;

    private void OnSwapSuccess(Slot from, Slot to)
    {
        if (_countAnalyzedLevels < _match3Module.MainLevelProgress || _match3Module.LevelSession.Value is not { } session)
            return;
        // The chip is looked up in the target slot first. If that is empty, the one in the
        // starting slot is named instead, without its colour.
        _signalBus.Fire(new OnLevelStepSignal(
            session, session.Step, from.position, to.position, to.Chip is null ? NameOf(from.Chip, false) : NameOf(to.Chip, true),
            _championsTournament.IsActive ? "league" : "classic", WindowVisit.Take(SceneObject)));
    }

    private void OnBoosterUsed(int boosterId, Int2 position)
    {
        // Boosters whose config has no token are not reported.
        if (_config.GetBoosterConfig(boosterId) is BoosterConfigWithToken { TokenId: var token })
            Tell(AnalyticsTokenConstants.TokenIdToString(token), position);
    }

    /// <summary>
    /// The count becomes part of the type, as in "extra_2", and there is no position because no
    /// single tile was helped.
    /// </summary>
    private void OnSessionContinue(ILevelSession session) => Tell($"extra_{session.ProlongationCount}", null);

    private void Tell(string type, Int2? position)
    {
        if (_match3Module.LevelSession.Value is { } session)
            _signalBus.Fire(new OnUseHelpSignal(
                session, _sideQuests.GetReportedId(session.LevelData.LevelId), type, _sideQuests.GetKindOfPlay(_championsTournament.IsActive), position));
    }
}
