namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <inheritdoc/>
public sealed class BattlePassAnalyticsDataProvider(ILiveOpsActionLauncher launcher) : IBattlePassAnalyticsDataProvider
{
    public string GoldenPass => Of(pass => pass.IsPurchased ? "1" : "0");

    public string BpProgress => Of(pass => $"{pass.Track.CurrentStage}");

    public string BpPoints => Of(pass => $"{pass.Track.GetCollectedPointsCount()}");

    private string Of(Func<BattlePassAction, string> read) => launcher.GetLaunchedLiveOpsAction<BattlePassAction>() is { } pass ? read(pass) : "";
}
