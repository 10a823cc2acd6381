using Engine;
using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.Cascades.Impl;

namespace Bench;

internal sealed class CascadeWorth : IEventWorth
{
    public string Name => "cascades";

    public double GetWeek()
    {
        var cascades = Assets.Load<CascadeResourcesProvider>("live-ops/cascades")!;
        return EventWorths.FindEntries("cascades").Sum(action =>
        {
            cascades.GetResources(action.ActionId)!.TryGetConfig("default", out var document);
            var ladder = RecordJson.Read<CascadeConfig>(Assets.Load<TextAsset>(document!.AssetId)!.Text);
            return EventWorths.Of(ladder.Steps.SelectMany(step => step.Rewards)) * EventWorths.CountRunsAWeek(action);
        });
    }
}
