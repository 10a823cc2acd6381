using Engine;
using Workbench;

namespace Bench;

/// <summary>
/// The assets that are read until the play button answers, without what is meant to grow: the installers' lists and the calendars. One event more must
/// not move it: its resources are read when it runs.
/// </summary>
internal sealed class StartAssetsBench : IBench
{
    private static readonly string[] Lists = ["contexts/", "live-ops/calendars/"];

    public string Name => "start.assets";

    public Limit Limit => new(300);

    public double Run()
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
        FrontDoor.Enter(host);
        host.StepUntil(() => FrontDoor.FindPlayButton() is not null);
        var loaded = Assets.LoadedIds.ToHashSet();
        return Assets.Entries.Count(entry => entry.Kind != ContentKind.Sprite && loaded.Contains(entry.Id) && !Array.Exists(Lists, entry.Id.StartsWith));
    }
}
