using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>Leaves out the element beside it, for as long as the scene lives, unless progress had opened it before.</summary>
public sealed class LockableByProgressHudElement : Component
{
    [Inject] private IGameProgressData _gameProgressData = null!;

    [Authored] private PersistentProgressTriggerType _triggerType = PersistentProgressTriggerType.UnlockSettlement;

    protected override void OnWake()
    {
        var isOpen = _gameProgressData.IsPersistentTriggerTypeActivated(_triggerType);
        if (GetComponent<HudElement>() is { } element)
            element.Enabled = isOpen;
        SceneObject.SetActive(isOpen);
    }
}

/// <summary>The same for an icon outside the scene's <see cref="Hud"/>.</summary>
public sealed class LockableByProgressHudObject : NamedHudObject
{
    [Inject] private IGameProgressData _gameProgressData = null!;

    [Authored] private PersistentProgressTriggerType _triggerType = PersistentProgressTriggerType.UnlockSettlement;

    protected override void OnWake()
    {
        if (_gameProgressData.IsPersistentTriggerTypeActivated(_triggerType))
            base.OnWake();
        else
            StayAway();
    }
}
