using Engine.Animation;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>One timeline, played on several parts of the building one after the other.</summary>
public class TimelineBuildingUpgradeView : BaseBuildingUpgradeView
{
    [Authored] private List<SceneObject?> targetObjects = [];
    [Authored] private Timeline timelineAsset = null!;
    [Authored] private float delayBeforeAnimation = 1.5f;
    [Authored] private float delayBetweenAnimations = 0.3f;

    /// <summary>Each part shows the first moment at once, and the last one when all is over.</summary>
    public override async Task Show()
    {
        SetActive(true);
        var players = new List<TimelinePlayer>();
        foreach (var target in targetObjects)
            if (target is null)
                Log.Error($"Empty Target in TimelineBuildingUpgradeView {SceneObject.Parent?.Parent?.Name}");
            else
                players.Add(SetupPlayable(timelineAsset, target));
        await Pause(delayBeforeAnimation);
        for (var i = 0; i < players.Count; i++)
        {
            players[i].Play();
            await Pause(i < players.Count - 1 ? delayBetweenAnimations : players[i].Duration);
        }
    }

    public TimelinePlayer SetupPlayable(Timeline playableAsset, SceneObject target)
    {
        var player = target.GetComponent<TimelinePlayer>() ?? target.AddComponent<TimelinePlayer>();
        player.Timeline = playableAsset;
        player.Evaluate(0);
        return player;
    }

    private ValueTask Pause(float seconds) => seconds > 0 ? Wait.Seconds(seconds, cancellation: DestroyToken) : ValueTask.CompletedTask;
}

public sealed class TimelineAppearBuildingUpgradeView : TimelineBuildingUpgradeView, ISettlementBuildingAppearUpgradeView;

public sealed class TimelineHideBuildingUpgradeView : TimelineBuildingUpgradeView, ISettlementBuildingHideUpgradeView;
