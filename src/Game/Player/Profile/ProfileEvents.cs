using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>The profile's window was closed.</summary>
[Event("dlg_profile", Firebase = "exit step_time from avatar name levels story tournaments champions_league special", Forced = true)]
public sealed record DlgProfile(
    int StepTime, string TapInfo, [OneOf("complete", "close", "outside", "unknown")] string Exit, [OneOf("league", "map")] string From, string Avatar, string Name,
    string Levels, string Story, string Tournaments, string ChampionsLeague, string Special) : EventData;

public static class ProfileEvents
{
    public static void BindProfileEvents(this Container container) => container.BindEvent<OnDlgProfileSignal>(signal => new DlgProfile(
        signal.Visit.StepTime, signal.Visit.GetTaps(), signal.Exit, signal.From, signal.Avatar, signal.Name, signal.Levels, signal.Story, signal.Tournaments,
        signal.ChampionsLeague, signal.Special));
}
