using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Analytics;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A level was won, lost or left.</summary>
/// <param name="FpsData">None where nobody measures.</param>
/// <param name="LevelHash">Of the level's text, so that a changed level counts anew.</param>
public sealed record OnLevelFinishedSignal(LevelFinish Report, FpsData? FpsData, long LevelHash);

/// <summary>The player has made a move.</summary>
/// <param name="Step">The moves before this one: reports count the first as 0.</param>
/// <param name="TileType">What was moved, with its colour.</param>
public sealed record OnLevelStepSignal(ILevelSession Session, int Step, Int2 From, Int2 To, string TileType, string Info, WindowVisit Visit);

/// <summary>The player has used a booster, or bought moves.</summary>
/// <param name="TilePosition">None where it helped the whole board.</param>
public sealed record OnUseHelpSignal(ILevelSession Session, string LevelId, string Type, string Info, Int2? TilePosition);

/// <summary>How the goals of a level stand, one after the other.</summary>
public static class LevelTargetTexts
{
    public static string GetTargetTypes(this ILevelSession session) => session.GetTargetInfo().Select(target => target.Type).ToAnalyticsValue();

    public static string GetTargetValues(this ILevelSession session) => session.GetTargetInfo().Select(target => target.Value).ToAnalyticsValue();

    public static string GetTargetProgress(this ILevelSession session) => session.GetTargetInfo().Select(target => target.Progress).ToAnalyticsValue();
}
