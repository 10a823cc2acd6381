using Engine;
using Orvat.Framework.Loader.Impl;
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

    public Limit Limit => new(240);

    public double Run()
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
        FrontDoor.Enter(host);
        HashSet<string>? loaded = null;
        // In the same frame the second wave begins to read more.
        Scenes.Find("start")!.Find<LoaderComponent>()!.OnLoadComplete += () => loaded = [.. Assets.LoadedIds];
        host.StepUntil(() => loaded is not null);
        return Assets.Entries.Count(entry => entry.Kind != ContentKind.Sprite && loaded!.Contains(entry.Id) && !Array.Exists(Lists, entry.Id.StartsWith));
    }
}
