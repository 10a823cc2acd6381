using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Opens the safe at the end of a month, for whoever had the gold track.</summary>
public sealed class SafeRewardWindow : Component, IDataConsumer
{
    private const float SecondsUntilOpening = 0.6f;

    [Authored] private LockSkeletonView _safeLockSkeleton = null!;
    [Authored] private ChestSkeletalView _chest = null!;
    [Authored] private SceneObject _crystals = null!;
    [Authored] private Text _text = null!;

    public void SetData(IDataProvider? dataProvider) => _text.Value = $"+{dataProvider!.GetData<BattlePassPayout>()!.SafeCrystals}";

    protected override void OnStart()
    {
        _chest.SetSkin(TokensChestType.BpChest6);
        _chest.DisableTap();
        _crystals.SetActive(false);
        OpenAsync(DestroyToken).Quietly().Forget();
    }

    private async ValueTask OpenAsync(CancellationToken cancellation)
    {
        await Wait.Seconds(SecondsUntilOpening, cancellation: cancellation);
        await Wait.Seconds(_safeLockSkeleton.PlayUnlockAnimation(), cancellation: cancellation);
        _safeLockSkeleton.SceneObject.SetActive(false);
        _chest.PlayOpenAnimation();
        _crystals.SetActive(true);
    }
}
