using Engine;
using Orvat.Framework.Gui.Impl;

namespace Workbench.Windows;

/// <summary>Has rewards in it that fly out, and then new ones.</summary>
public sealed class Chest : Component
{
    [Authored]
    public List<Goods> Rewards { get; set; } = [];

    private RewardGiver Giver => GetComponent<RewardGiver>()!;

    public void Open() => Give().Forget();

    protected override void OnStart() => Giver.InitializeReward(Rewards.ToArray());

    private async ValueTask Give()
    {
        await Giver.ShowRewardAsync(DestroyToken);
        await Wait.Seconds(1, cancellation: DestroyToken);
        Giver.InitializeReward(Rewards.ToArray());
    }
}
