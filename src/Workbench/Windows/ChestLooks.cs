using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;

namespace Workbench.Windows;

/// <summary>All looks of the chest, the figure and the picture of each.</summary>
public sealed class ChestLooks : Component
{
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private SceneObject _chest = null!;
    [Authored] private SceneObject _picture = null!;
    [Authored] private LockSkeletonView _lock = null!;

    private List<ChestSkeletalView> Chests => SceneObject.GetComponentsInChildren<ChestSkeletalView>();

    public void Show() => Chests.ForEach(chest => chest.PlayShowAnimation());

    public void Open()
    {
        Chests.ForEach(chest => chest.PlayOpenAnimation());
        _lock.PlayUnlockAnimation();
    }

    public void ShowEmptied() => Chests.ForEach(chest => chest.ShowEmptied());

    public void Hide() => Chests.ForEach(chest => chest.PlayHideAnimation());

    protected override void OnWake()
    {
        var looks = Enum.GetValues<TokensChestType>().Where(look => look != TokensChestType.NonChest).ToList();
        foreach (var look in looks)
            _instantiator.Create(_chest, SceneObject).RequireComponent<ChestSkeletalView>().SetSkin(look);
        foreach (var look in looks)
            _instantiator.Create(_picture, SceneObject).RequireComponent<ChestTweenView>().SetSkin(look);
    }
}
