/*
 * Takes a snapshot of league, attempt, streaks, battle pass and owned tokens each time a session
 * starts, so that a later report can compare with it. Initialize has to run before the first
 * session starts, as Remember is reached through that event alone. Until then the properties keep
 * their empty defaults and Owned gives 0. The next session start overwrites everything.
 */
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.QuestsStreak;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.WinStreak;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Remembers how the player stood when the running level began: by its end it has changed that.</summary>
public sealed class StandingAtLevelStart(
    IMatch3Module match3Module, ITokens tokens, IChampionsTournament championsTournament, IQuestStreak questStreak, IWinStreak winStreak,
    IBattlePassAnalyticsDataProvider battlePass) : IInitializable, IDisposable
{
    private Dictionary<TokenId, int> _owned = [];

    public bool IsLeague { get; private set; }

    public int Attempt { get; private set; }

    public string QuestStreak { get; private set; } = "";

    public string StartBonuses { get; private set; } = "";

    public (string Golden, string Points, string Progress) Pass { get; private set; } = ("", "", "");

    public void Initialize() => match3Module.OnSessionStart += Remember;

    public void Dispose() => match3Module.OnSessionStart -= Remember;

    /// <summary>Endless ones are in seconds.</summary>
    public int Owned(TokenId id) => _owned.GetValueOrDefault(id);

    private void Remember(ILevelSession session)
    {
        var streak = winStreak.GetWinStreakAnalyticsData();
        IsLeague = championsTournament.IsActive;
        // Counts from 1: with no fails so far this is attempt 1, after two fails it is attempt 3.
        Attempt = match3Module.CurrentLevelFails + 1;
        QuestStreak = questStreak.GetQuestStreakAnalyticsData();
        Pass = (battlePass.GoldenPass, battlePass.BpPoints, battlePass.BpProgress);
        StartBonuses = AnalyticsUtils.GetAnalyticsDictionaryString([new("win_streak_level", streak.Stage), new("is_super_color_orb", streak.IsActive)]);
        // Copies the amounts as plain numbers, so later spending does not change them. Two TokenId
        // names with the same value would make ToDictionary throw.
        _owned = Enum.GetValues<TokenId>().ToDictionary(id => id, AmountOf);
    }

    /// <summary>
    /// Timed tokens have to be matched first, or the general case would give their amount instead
    /// of their seconds. A token that is not found counts as 0.
    /// </summary>
    private int AmountOf(TokenId id) => tokens.GetTokenById((int)id) switch
    {
        TokenWithTimer endless => endless.TotalSeconds,
        { } token => token.Amount.CurrentValue,
        _ => 0,
    };
}
