using Engine.Reactive;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Keeps the settings closed while the player is about to use a booster.</summary>
public sealed class M3SettingsClickDisabler : UiClickDisabler
{
    protected override void OnStart()
    {
        base.OnStart();
        Match3SceneSubmodule.SelectedBoosterId.Subscribe(_ => SetActive(!Match3SceneSubmodule.IsBoosterSelected)).AddTo(this);
    }
}
