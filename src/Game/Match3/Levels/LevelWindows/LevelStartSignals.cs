using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework.Analytics;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What the player did with the amulets before a level: presses and purchases of each, and which are taken along.</summary>
public readonly record struct AmuletChoice(
    int AttemptRockets, int AttemptRainbow, int AttemptBombs, bool UseRockets, bool UseRainbow, bool UseBombs);

/// <summary>A level begins.</summary>
/// <param name="LevelId">With "sq_" and the quest before it for the level of a side quest.</param>
/// <param name="Amulets">None where the level began without its window.</param>
/// <param name="AttemptNumber">From 1.</param>
/// <param name="QuestId">For what it is played; none before the first window.</param>
/// <param name="Info">The kind of play: "league", "side_quests" or "classic".</param>
/// <param name="QuestStreakLevel">As the quest streak tells it.</param>
/// <param name="Type">How hard the level is.</param>
/// <param name="StartingStep">The moves that it begins with.</param>
/// <param name="LevelContentHash">The version of the level's file.</param>
public sealed record LevelStartSignal(
    string LevelId, AmuletChoice Amulets, int AttemptNumber, string? QuestId, string Info, string QuestStreakLevel, int Type, int StartingStep,
    string LevelContentHash);

/// <summary>The player has left the window before a level.</summary>
/// <param name="From">Where it was opened.</param>
/// <param name="Exit">How it was left.</param>
/// <param name="Amulets">What was tried and chosen.</param>
/// <param name="LevelId">With "side_quest_" and the quest before it for the level of a side quest.</param>
/// <param name="Visit">How long the window was open, and its touches.</param>
/// <param name="QuestId">For what the level is played.</param>
/// <param name="Info">The kind of play: "side_quests", "league" or "classic".</param>
/// <param name="QuestStreakLevel">As the quest streak tells it.</param>
/// <param name="Type">"ads_proposal" if a life was offered for an ad.</param>
public sealed record DlgLevelStart(
    string From, string Exit, AmuletChoice Amulets, string LevelId, WindowVisit Visit, string QuestId, string Info, string QuestStreakLevel, string Type,
    SideQuestInventorySnapshot SideQuests);
