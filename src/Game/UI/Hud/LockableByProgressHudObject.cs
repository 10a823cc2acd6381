using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>Does not exist for the HUD unless progress had opened it before the scene began.</summary>
public sealed class LockableByProgressHudObject : NamedHudObject
{
    [Inject] private IGameProgressData _gameProgressData = null!;

    [Authored] private PersistentProgressTriggerType _triggerType = PersistentProgressTriggerType.UnlockSettlement;

    protected override void OnWake()
    {
        if (_gameProgressData.IsPersistentTriggerTypeActivated(_triggerType))
            base.OnWake();
        else
            SceneObject.SetActive(false);
    }
}
